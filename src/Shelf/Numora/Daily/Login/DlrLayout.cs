/*
 * Builds the daily rewards popup and places its parts for both a tall and a wide screen. Template
 * makes the card, then the progress bar, seven day cards and the buttons, and hands the popup
 * those it needs later. Clicks go back to the popup's own handlers, so no reward logic lives here.
 * LookOf is the exception to building: DlrCard calls it whenever a state is shown. Positions are
 * centres, so a changed size moves both edges of a part.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.UI.Widgets;

namespace Numora.Daily.Login;

/// <summary>Boxes above, three days in a row below them, the last day across the whole width.</summary>
internal static class DlrLayout
{
    private const float Top = 470;
    private const float Height = 1440;
    private const float BarY = 210;
    private const float BarWidth = 760;
    private const float BarHeight = 40;
    private const float BoxSize = 92;
    /// <summary>
    /// The day with this index, counted from 0, is the large last one, so there are seven cards in
    /// all.
    /// </summary>
    private const int SmallCards = 6;
    private const int Columns = 3;
    private const float CardWidth = 264;
    private const float CardHeight = 270;
    private const float Gap = 22;
    private const float FirstRow = 490;
    private const float ButtonsY = 1316;

    private const float WideWidth = 1600;
    private const float WideHeight = 920;
    private const float WideBarY = 190;
    private const float WideBarWidth = 1400;
    private const float WideFirstRow = 440;
    private const float WideDaysX = -350;

    /// <summary>Beside the small cards the last day, and below it the buttons.</summary>
    private const float WideLastX = 439;
    private const float WideLastWidth = 660;
    private const float WideClaimWidth = 400;

    public static ITemplate Template => ScreenTemplate.Of<DlrPopup>((popup, background, content) =>
    {
        var card = Cards.Popup(background, content, "Daily Rewards", Top, Height);
        // Keeps the tall card's middle, 470 + 720 = 1190, and changes only the size.
        card.Node.Rect.Wide((rect, _) => rect.Top(0, Top + Height / 2, WideWidth, WideHeight));
        card.Close.DoOnClick += popup.OnCloseClicked;
        popup.DlrProgressBar = MakeBar(popup, card.Node);
        // The position in this list is the day counted from 0, the same number that OnCardClicked
        // receives.
        popup.Cards = [.. Enumerable.Range(0, SmallCards + 1).Select(day => MakeCard(popup, card.Node, day))];
        // Lies in the same strip as the buttons, so the two are not meant to be seen together.
        popup.ClaimedText = Texts.Centred(card.Node, "Claimed", Lettering.Display(62, Theme.Style.Colour.InkSoft), 0, ButtonsY, 700)
            .Wide(WideLastX, WideButtonsY).Node;
        popup.ButtonsSection = Node.Filling("Buttons", card.Node);
        // In the wide form the claim button is flush with the left edge of the last day's card:
        // 439 - 130 = 309 is its centre, 109 its left edge.
        var claim = Buttons.Primary(popup.ButtonsSection, "Claim", -170, ButtonsY, 460, 150)
            .Wide((rect, _) => rect.Top(WideLastX - (WideLastWidth - WideClaimWidth) / 2, WideButtonsY, WideClaimWidth, 150));
        claim.IsDefault = true;
        claim.DoOnClick += popup.OnClaimClicked;
        var twice = Buttons.Expert(popup.ButtonsSection, "", 250, ButtonsY, 320, 150, icon: "video").Wide((rect, _) =>
        {
            // Takes what the claim button leaves of the last card's width: 660 - 400 - 22 = 238,
            // flush with the right edge.
            var width = WideLastWidth - WideClaimWidth - Gap;
            rect.Top(WideLastX + (WideLastWidth - width) / 2, WideButtonsY, width, 150);
        });
        twice.Label().Raw().Text = "×2";
        twice.DoOnClick += popup.OnDoubleClicked;
    });

    /// <summary>
    /// One row below the last day's card, 440 + 270 + 22 = 732, level with the second row of small
    /// cards.
    /// </summary>
    private static float WideButtonsY => WideFirstRow + CardHeight + Gap;

    public static (Part Face, SKColor Ink) LookOf(DlrCardStates state)
    {
        var colour = Theme.Style.Colour;
        // Inactive, like any value not listed, gets the plain row with soft ink.
        return state switch
        {
            DlrCardStates.CurrentDayNotCollected => (new FlatPart(colour.Honey, Theme.Style.Radius.Row), Theme.Style.Button.Honey.Text),
            DlrCardStates.Collected => (Parts.DoneRow, colour.Ink),
            DlrCardStates.NextDayToBeCollected => (Parts.Row with { Border = new Border(colour.Honey, 6) }, colour.Ink),
            DlrCardStates.DidNotCollect => (Parts.Note, colour.InkSoft),
            _ => (Parts.Row, colour.InkSoft),
        };
    }

    private static DlrCard MakeCard(DlrPopup popup, Node parent, int day)
    {
        var isLarge = day == SmallCards;
        // Day 4 has column 4 % 3 - 1 = 0 and row 4 / 3 = 1, so it stands in the middle at 490 +
        // 292 = 782. The large card spans all three columns: 3 * 264 + 2 * 22 = 836.
        var x = isLarge ? 0 : (day % Columns - 1) * (CardWidth + Gap);
        var width = isLarge ? Columns * CardWidth + (Columns - 1) * Gap : CardWidth;
        var face = Surfaces.Part(parent, Parts.Row, x, FirstRow + day / Columns * (CardHeight + Gap), width, CardHeight, catches: true)
            .Wide((rect, _) =>
            {
                // The wide form moves the last day up into the first row, beside the small cards,
                // instead of giving it a third row.
                if (isLarge)
                    rect.Top(WideLastX, WideFirstRow, WideLastWidth, CardHeight);
                else
                    rect.Top(WideDaysX + x, WideFirstRow + day / Columns * (CardHeight + Gap), width, CardHeight);
            });
        face.Node.Name = $"Day{day + 1}";
        Surfaces.Art(face.Node, "coin", 0, 118, 92);
        var tick = Surfaces.Part(face.Node, Parts.Badge(Theme.Style.Colour.Jade), 0, 0, 52, 52).Node;
        // Anchored to the top right corner, so it stays there when the wide form changes the
        // card's width.
        tick.Rect.Place(new(1, 1), new(-34, -34), new(52, 52));
        Surfaces.Art(tick, "tick", 0, 26, 32, Theme.Style.Colour.Porcelain);
        var cross = Surfaces.Art(face.Node, "close", 0, 0, 40, Theme.Style.Colour.CoralDeep).Node;
        cross.Rect.Place(new(1, 1), new(-34, -34), new(40, 40));
        Buttons.On(face.Node).DoOnClick += () => popup.OnCardClicked(day);
        return face.Node.Add(new DlrCard
        {
            Face = face,
            DayText = Texts.Centred(face.Node, "", Lettering.Label(38), 0, 40, width - 90),
            ItemsText = MakeAmounts(face.Node, isLarge ? 3 : 1),
            Tick = tick,
            Cross = cross,
        });
    }

    private static VelkoText[] MakeAmounts(Node card, int count)
    {
        var row = new Node("Amounts", card);
        // As wide as three small cards even when it holds a single amount; being centred, that one
        // still lies in the middle of its card.
        row.Rect.Top(0, 214, 3 * CardWidth, 80);
        Plates.Line(row, padding: 0, spacing: 70);
        return [.. Enumerable.Range(0, count).Select(_ => Texts.Centred(row, "", Lettering.Count(56), 0, 40, 200).Raw())];
    }

    private static CheckpointProgressBar MakeBar(DlrPopup popup, Node card)
    {
        var slider = Bars.Make(card, Theme.Style.Progress.Gold, 0, BarY, BarWidth, BarHeight, onLight: true)
            .Wide((rect, _) => rect.Top(0, WideBarY, WideBarWidth, BarHeight));
        var boxes = new Node("Boxes", card);
        // Shorter than the bar by its height, which leaves 20 units free at either end in both
        // forms.
        boxes.Rect.Top(0, BarY, BarWidth - BarHeight, BarHeight).Wide(0, WideBarY, WideBarWidth - BarHeight, BarHeight);
        return card.Add(new CheckpointProgressBar { Slider = slider, CheckpointsParent = boxes, CheckpointTemplate = new Template<DlrProgressBarCheckpoint>(() => MakeBox(popup)) });
    }

    private static DlrProgressBarCheckpoint MakeBox(DlrPopup popup)
    {
        var node = new Node("Box");
        node.Rect.Centre(0, -10, BoxSize, BoxSize);
        var picture = Surfaces.Art(node, "box-orange", 0, BoxSize / 2, BoxSize);
        picture.RaycastTarget = true;
        var button = Buttons.On(node);
        // The box has no parent yet while it is built, so its index is looked up at the click. The
        // children of the boxes' node must therefore stay in checkpoint order, with nothing else
        // among them.
        button.DoOnClick += () => popup.OnBoxClicked(node.Parent!.Children.ToList().IndexOf(node));
        return node.Add(new DlrProgressBarCheckpoint
        {
            RewardIcon = picture,
            QtyText = Texts.Centred(node, "", Lettering.Count(32, Theme.Style.Colour.InkSoft), 0, BoxSize + 22, 90).Raw(),
            Button = button,
            Wiggle = picture.Node.Add(new Breath { Every = 1.2f }),
        });
    }
}

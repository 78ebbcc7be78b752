/*
 * Builds the points card and stores its trophy, count and progress bar on the screen. Build makes
 * the card with an inner content node, then the trophy shelf, crown, count and slider, and one box
 * per entry in the economy settings, placed along the slider by its points. In the tall layout the
 * bar is off centre and has a fixed width; in a wide window it is centred and follows the month's
 * width, so the boxes work out their place again from the frame.
 */
using Engine.Scene;
using Numora.Economy;
using Numora.Grants.Boxes;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Core;

namespace Numora.Daily.Calendar;

/// <summary>
/// The card with the points of the month. Its boxes wear the colour of what opens. In a wide window it also shows the trophy.
/// </summary>
internal static class PointsLayout
{
    private const float Top = 382;
    private const float Width = 1080;
    private const float Height = 222;
    private const float CrownX = -461;
    private const float BarX = 40;
    private const float BarY = 103;
    private const float BarWidth = 834;
    private const float BarHeight = 44;
    private const float BoxSize = 100;
    private const float PointsRow = 169;
    private const float CountSize = 34;

    private const float WideHeight = 762;
    private const float WideCountRow = 520;
    private const float WideCountSize = 54;
    private const float WideCrownSize = 76;
    private const float WideCrownX = -92;
    private const float WideCountX = 46;
    private const float WideCountWidth = 200;
    private const float WideBarRow = 622;
    private const float WideBesideBar = 130;
    private const float WidePointsRow = 692;

    private const float TrophySize = 290;
    private const float TrophyRow = 186;
    private const float ShelfRow = 334;
    private const float ShelfWidth = 560;
    private const float BesideShelf = 95;
    private const float SentenceRow = 416;
    private const float SentenceWidth = 600;

    /// <param name="trophy">Beside the name of the month.</param>
    public static void Build(DailyChallengeScreen screen, Node content, Node trophy)
    {
        var colour = Theme.Style.Colour;
        var whole = Surfaces.Part(content, Parts.Card(), 0, Top + Height / 2, Width, Height).Wide(WideCalendar.PlaceMonth).Node;
        whole.Name = "Points";
        var card = Node.Filling("Content", whole);
        // The height is fixed here, so the rows below keep their distances however high the card
        // itself becomes in a wide window.
        card.Rect.Wide((rect, frame) => rect.Centre(0, 0, WideCalendar.MonthWidth(frame), WideHeight));
        screen.Trophy = BuildTrophy(card, trophy);
        Surfaces.Art(card, "crown", CrownX, 88, 90).Node.Rect.Wide(WideCrownX, WideCountRow, WideCrownSize, WideCrownSize);
        var count = screen.ProgressText = Texts.Centred(card, "", Lettering.Count(CountSize, colour.Ink), CrownX, 160, 130)
            .Wide((rect, _) => rect.Top(WideCountX, WideCountRow, WideCountWidth, WideCrownSize)).Raw();
        count.Node.Add(new ShapeFollower { Follow = stage => count.FontSize = stage.IsWide ? WideCountSize : CountSize });
        var slider = Bars.Make(card, Theme.Style.Progress.Gold, BarX, BarY, BarWidth, BarHeight, onLight: true);
        slider.Node.Rect.Wide((rect, frame) => rect.Top(0, WideBarRow, WideBarWidth(frame), BarHeight));
        // An entry's position in these settings picks the box type and becomes the checkpoint's
        // saved index, so reordering or inserting entries changes both.
        var boxes = DependencyProvider.Get<EconomyManager>().Settings.MonthBoxes;
        screen.ProgressBar = card.Add(new CalendarProgressBar
        {
            Slider = slider,
            Checkpoints = [.. boxes.Select((box, i) => BuildBox(card, new CheckPointData(box.Points, (MysteryBoxType)i, box.Rewards)))],
        });
    }

    /// <summary>
    /// Bar and boxes both take their width from here, so the boxes stay on the bar when the frame
    /// changes.
    /// </summary>
    private static float WideBarWidth(float frame) => WideCalendar.MonthWidth(frame) - WideBesideBar;

    private static MonthTrophy BuildTrophy(Node card, Node besideName)
    {
        var shelf = Node.Filling("Trophy", card);
        var cup = Surfaces.Art(shelf, "trophy", 0, TrophyRow, TrophySize);
        // In a wide window the shelf is 560 wide until the month gets narrower than 655; from
        // there it stays 95 below the month's width.
        Surfaces.Part(shelf, Parts.Plank, 0, ShelfRow, ShelfWidth, 27)
            .Wide((rect, frame) => rect.Top(0, ShelfRow, Math.Min(ShelfWidth, WideCalendar.MonthWidth(frame) - BesideShelf), 27));
        Texts.Centred(
            shelf, "Complete 28 daily challenges in a month to earn a trophy", Lettering.Text(40, Theme.Style.Colour.InkSoft), 0, SentenceRow,
            SentenceWidth, lines: 2);
        var trophy = card.Add(new MonthTrophy { BesideName = besideName, Shelf = shelf, OnShelf = cup });
        // Follow chooses between the shelf and the small trophy by the shape of the window.
        // MonthTrophy.Show calls it too, since another month may change whether the trophy is won.
        card.Add(new ShapeFollower { Follow = trophy.Follow });
        return trophy;
    }

    private static CalendarCheckpoint BuildBox(Node card, CheckPointData data)
    {
        // The bar has round ends: its value begins and ends in their middle.
        var place = (float)data.Value / DailyChallengeScreen.TotalPointsToComplete - 0.5f;
        // place runs from -0.5 at no points to 0.5 at the total, over the bar's width less its
        // height, 790: a box at half the points stands at 40, one at the total at 435.
        var x = BarX + place * (BarWidth - BarHeight);
        var art = data.MysteryBoxType.Art();
        var node = new Node($"Box{data.Value}", card);
        node.Rect.Top(x, BarY - 10, BoxSize, BoxSize).Wide((rect, frame) => PlaceOnBar(rect, frame, WideBarRow - 10));
        var glow = Lights.Glow(node, 0, BoxSize / 2, 95, Theme.Style.Colour.Honey).Node;
        // Closed and Open fill the same node, and CalendarCheckpoint shows one of the two.
        var closed = Node.Filling("Closed", node);
        Surfaces.Art(closed, art, 0, BoxSize / 2, BoxSize).RaycastTarget = true;
        var open = Node.Filling("Open", node);
        Surfaces.Art(open, art + "-bottom", 0, BoxSize / 2, BoxSize);
        var tick = Surfaces.Part(open, Parts.Badge(Theme.Style.Colour.Jade), 36, 82, 40, 40).Node;
        Surfaces.Art(tick, "tick", 0, 20, 24, Theme.Style.Colour.Porcelain);
        Texts.Centred(card, $"{data.Value}", Lettering.Count(32, Theme.Style.Colour.InkSoft), x, PointsRow, 90)
            .Wide((rect, frame) => PlaceOnBar(rect, frame, WidePointsRow)).Raw();
        // The button sits on the outer node, which stays when Closed gives way to Open; the hop is
        // given the closed art alone.
        var checkpoint = new CalendarCheckpoint { Data = data, Button = Buttons.On(node), Closed = closed, Open = open, Glow = glow, Hop = Breath.Hop(closed) };
        checkpoint.Button.DoOnClick += checkpoint.OnRewardClick;
        return node.Add(checkpoint);

        // BarX is left out, as the wide bar is centred. With a bar 444 wide, a box at half the
        // points stands at 0 and one at the total at 200.
        void PlaceOnBar(Rect2D rect, float frame, float y) =>
            rect.Top(place * (WideBarWidth(frame) - BarHeight), y);
    }
}

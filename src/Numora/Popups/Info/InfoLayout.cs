using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Popups.Info;

/// <summary>
/// The look of all information popups: numbered cards that rise one after the other, then the line to go on. In a wide window
/// they stand side by side, under the title.
/// </summary>
internal static class InfoLayout
{
    private const float FirstTop = 470;
    private const float Width = 1080;
    private const float Height = 452;
    private const float Gap = 44;
    private const float PlateX = -280;
    private const float PlateWidth = 460;
    private const float PlateHeight = 376;
    private const float TextLeft = 548;
    private const float TextSize = 58;
    private const float Opacity = 0.74f;
    private const float Way = 40;
    private const float Step = 0.5f;

    /// <summary>Where the tap line stands in a wide window, or the button in its place.</summary>
    public const float WideFootY = 1150;

    /// <summary>Middle of the room above a banner, for which the heights below are given; without a banner all stands lower.</summary>
    private const float WideMiddle = 704;
    private const float WideTitleY = 234;
    private const float WideTop = 344;
    private const float WideHeight = 690;
    private const float WideMostWidth = 600;
    private const int WideCards = 3;
    private const float WidePlateMargin = 24;
    private const float WideTextY = 534;
    private const float WideTextMargin = 44;
    private const float WideTextSize = 54;

    public static void Build(BaseInfoPopup popup, Node background, Node content, string title, params InfoCard[] cards)
    {
        Cards.Dim(background, Opacity);
        var page = Node.Filling("Page", content);
        AddCards(page, title, cards);
        var line = Plates.TapLine(page, "Tap to continue", popup.TapLineY).Node.Parent!;
        line.Rect.Wide(0, WideFootY);
        line.Add(new Appearing { Delay = cards.Length * Step });
        AddTapArea(popup, content);
    }

    /// <summary>The cards alone, their words in one size, for a popup that is left by buttons. Answers what bears the title.</summary>
    public static Node AddCards(Node content, string title, params InfoCard[] cards)
    {
        Cards.Centre(content, WideMiddle);
        var texts = cards.Select((card, index) => AddCard(content, card, index, cards.Length)).ToList();
        content.Add(new ShapeFollower { Follow = stage => Write(texts, stage.IsWide) });
        var head = new Node("Head", content);
        head.Rect.Top(0, FirstTop + Height / 2, Width, Height).Wide((rect, frame) =>
            rect.Top(0, WideTop + WideHeight / 2, cards.Length * (WideWidth(frame) + Gap) - Gap, WideHeight));
        head.Add(new Appearing { Delay = 0, Way = Way });
        Cards.Plaque(head, title, Width, hasClose: true).Node.Parent!.Rect.Wide(0, WideTitleY - WideTop);
        return head;
    }

    private static float WideWidth(float frame) => Math.Min(WideMostWidth, (frame - (WideCards - 1) * Gap) / WideCards);

    /// <summary>All in the size of the one that needs the smallest.</summary>
    private static void Write(List<VelkoText> texts, bool isWide)
    {
        foreach (var text in texts)
            text.Align = isWide ? HorizontalAlign.Centre : HorizontalAlign.Left;

        Texts.ShareSize(texts, isWide ? WideTextSize : TextSize);
    }

    private static VelkoText AddCard(Node content, InfoCard card, int index, int count)
    {
        var node = Surfaces.Part(content, Parts.Card(), 0, FirstTop + Height / 2 + index * (Height + Gap), Width, Height).Wide((rect, frame) =>
        {
            var width = WideWidth(frame);
            rect.Top((index - (count - 1) / 2f) * (width + Gap), WideTop + WideHeight / 2, width, WideHeight);
        }).Node;
        var plate = Surfaces.Part(node, new FlatPart(Theme.Style.Tint.PlumOnLight, 52), PlateX, Height / 2 - 7, PlateWidth, PlateHeight)
            .Wide((rect, frame) => rect.Top(0, WidePlateMargin + PlateHeight / 2, WideWidth(frame) - 2 * WidePlateMargin, PlateHeight)).Node;
        card.Draw(plate);
        var text = Texts.FromLeft(node, card.Text, Lettering.Label(TextSize), TextLeft, Height / 2 - 7, Width - TextLeft - 36, lines: 3)
            .Wide((rect, frame) => rect.Top(0, WideTextY, WideWidth(frame) - 2 * WideTextMargin, rect.SizeDelta.Y));
        var disc = Surfaces.Part(node, Parts.Badge(Theme.Style.Colour.Plum), 0, 0, 78, 78).Node;
        disc.Rect.Place(new(0, 1), new(34, -34), new(78, 78));
        Texts.Centred(disc, "", Lettering.Count(44), 0, 39, 70).Raw().Text = $"{index + 1}";
        node.Add(new Appearing { Delay = index * Step, Way = Way, Begins = BaseInfoPopup.PlaySoundAndHaptics });
        return text;
    }

    /// <summary>The whole screen, above everything.</summary>
    private static void AddTapArea(BaseInfoPopup popup, Node content)
    {
        var area = Node.Filling("TapArea", content);
        area.Add<InputBlocker>();
        var button = area.Add<VelkoButton>(button => (button.TakesFocus, button.IsWayOut) = (false, true));
        button.DoOnClick += popup.Close;
        area.Add(new PressByKey { Button = button });
    }
}

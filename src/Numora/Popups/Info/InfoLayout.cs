using Engine.Scene;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Popups.Info;

/// <summary>The look of all information popups: numbered cards that rise one after the other, then the line to go on.</summary>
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
    private const float TapLineY = 2064;
    private const float Opacity = 0.74f;
    private const float Step = 0.5f;

    public static void Build(BaseInfoPopup popup, Node background, Node content, string title, params InfoCard[] cards)
    {
        Cards.Dim(background, Opacity);
        AddCards(content, title, cards);
        var line = Plates.TapLine(content, "Tap to continue", TapLineY).Node.Parent!;
        line.Add(new Appearing { Delay = cards.Length * Step });
        AddTapArea(popup, content);
    }

    /// <summary>The cards alone, their words in one size, for a popup that is left by buttons. Answers the first one.</summary>
    public static Node AddCards(Node content, string title, params InfoCard[] cards)
    {
        var texts = cards.Select((card, index) => AddCard(content, card, index)).ToList();
        var size = texts.Min(text => text.ActualFontSize);
        foreach (var text in texts)
            text.FontSize = size;
        var first = texts[0].Node.Parent!;
        Cards.Plaque(first, title, Width, hasClose: true);
        return first;
    }

    private static VelkoText AddCard(Node content, InfoCard card, int index)
    {
        var node = Surfaces.Part(content, Parts.Card(), 0, FirstTop + Height / 2 + index * (Height + Gap), Width, Height).Node;
        var plate = Surfaces.Part(node, new FlatPart(Theme.Style.Tint.PlumOnLight, 52), PlateX, Height / 2 - 7, PlateWidth, PlateHeight).Node;
        card.Draw(plate);
        var text = Texts.FromLeft(node, card.Text, Lettering.Label(58), TextLeft, Height / 2 - 7, Width - TextLeft - 36, lines: 3);
        var disc = Surfaces.Part(node, Parts.Badge(Theme.Style.Colour.Plum), 34 - Width / 2, 34, 78, 78).Node;
        Texts.Centred(disc, "", Lettering.Count(44), 0, 39, 70).Raw().Text = $"{index + 1}";
        node.Add(new Appearing { Delay = index * Step, Way = 40, Begins = BaseInfoPopup.PlaySoundAndHaptics });
        return text;
    }

    /// <summary>The whole screen, above everything.</summary>
    private static void AddTapArea(BaseInfoPopup popup, Node content)
    {
        var area = Node.Filling("TapArea", content);
        area.Add<InputBlocker>();
        area.Add<VelkoButton>().DoOnClick += popup.Close;
    }
}

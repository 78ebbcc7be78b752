using Engine.Drawing;
using Engine.Scene;
using Numora.Look.Styles;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Look.Widgets;

/// <summary>The square buttons of live features; <c>y</c> is the middle of button and label together.</summary>
internal static class EventButtons
{
    public const float Size = 168;

    /// <summary>How far the label reaches below the button.</summary>
    public const float LabelOverhang = 16;

    private const float Radius = 50;
    private const float Foot = 9;
    private const float PictureSize = 112;
    private const float LabelHeight = 58;
    private const float LabelPlace = 159;
    private const float LabelPadding = 20;

    /// <summary>In a row a dot and the place on the next button stay apart.</summary>
    private const float BadgeInset = 23;

    public static EventButton Make(Node parent, string art, float x, float y, VelkoButton? button = null)
    {
        var node = new Node(art);
        node.Rect.Top(x, y - LabelOverhang / 2, Size, Size);
        var face = Buttons.AddFace(node, ButtonKind.Porcelain, Radius, Foot, light: 6, small: true, lightAllRound: true);
        var picture = Surfaces.Art(face.Content, art, 0, 69, PictureSize);
        picture.Node.Name = "Icon";
        var label = Plates.Make(
            node, Parts.Badge(Theme.Style.Colour.Plum), "", Lettering.Count(34), 0, LabelPlace, LabelHeight, LabelPadding, minWidth: 132);
        label.Node.Parent!.Add(new CallToAction { Label = label });
        var dot = Plates.Dot(node, Size / 2 - BadgeInset, 14);
        return new EventButton(Buttons.Finish(node, face, parent, button), picture, label, dot);
    }

    /// <summary>The own place in a running race, on the upper left corner.</summary>
    public static VelkoText Rank(EventButton button)
    {
        var rank = Plates.Badge(button.Button.Node, Theme.Style.Colour.Honey, BadgeInset - Size / 2, 16);
        rank.Colour = Theme.Style.Button.Honey.Text;
        return rank;
    }
}

/// <param name="Dot">Shown when there is something to do.</param>
internal sealed record EventButton(VelkoButton Button, Image Picture, VelkoText Label, Node Dot);

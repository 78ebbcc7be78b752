using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Numora.Look.Styles;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Look.Widgets;

/// <summary>The two helpers below the board. Which of their plates shows depends on what the player owns.</summary>
internal static class PowerUps
{
    private const float Width = 262;
    private const float Height = 196;
    private const float PictureSize = 136;
    private const float PlatePlace = 188;
    private const float PlateHeight = 66;

    /// <summary>The share of a badge's further width that lies towards the middle of its helper.</summary>
    private const float InwardGrowth = 0.85f;

    public static PowerUp Make(Node parent, string art, ButtonKind kind, float x, float y, VelkoButton? button = null)
    {
        var style = Theme.Style;
        var node = new Node(art);
        node.Rect.Top(x, y, Width, Height);
        var face = Buttons.AddFace(node, kind, style.Radius.BigButton, style.Button.Foot);
        var picture = Surfaces.Art(face.Content, art, 0, (Height - style.Button.Foot) / 2, PictureSize);

        var count = Plates.Badge(node, style.Colour.PlumDeep, 0, 0, 44);
        HangOnCorner(count, 1, new(-22, -14));
        GrowInwards(count.Node.Parent!.Rect);
        var price = Plate(node);
        Plates.Keep(Surfaces.Art(price, "coin", 0, 0, 54).Node, 54);
        var cost = Texts.Centred(price, "", Lettering.Count(42), 0, PlateHeight / 2, 90).Raw();
        var video = Plate(node);
        Plates.Keep(Surfaces.Art(video, "video", 0, 0, 46, style.Colour.Porcelain).Node, 46);
        var discount = Plates.Badge(node, style.Colour.CoralDeep, 0, 0);
        HangOnCorner(discount, 0, new(30, -10));

        return new PowerUp(Buttons.Finish(node, face, parent, button), picture, count, cost, price, video, discount);
    }

    private static void HangOnCorner(VelkoText badge, float side, Vector2 place)
    {
        var rect = badge.Node.Parent!.Rect;
        rect.Place(new(side, 1), place, rect.SizeDelta);
    }

    /// <summary>A long number stays clear of the helper beside it.</summary>
    private static void GrowInwards(Rect2D badge)
    {
        badge.AnchoredPosition += new Vector2((InwardGrowth - 0.5f) * badge.SizeDelta.X, 0);
        badge.Pivot = new(InwardGrowth, 0.5f);
    }

    private static Node Plate(Node node) =>
        Plates.Row(node, Parts.Badge(Theme.Style.Colour.PlumDeep), 0, PlatePlace, PlateHeight, padding: 20, spacing: 12);
}

/// <param name="Count">How many the player owns, on the upper right corner; hide its parent for none.</param>
/// <param name="Cost">The number on <paramref name="Price"/>.</param>
/// <param name="Video">Offers one for a video.</param>
/// <param name="Discount">On the upper left corner.</param>
internal sealed record PowerUp(
    VelkoButton Button, Image Picture, VelkoText Count, VelkoText Cost, Node Price, Node Video, VelkoText Discount);

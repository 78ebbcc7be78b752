using Engine.Drawing;
using Engine.Scene;
using Numora.Landscapes;
using Numora.Look.Painters;

namespace Numora.Look.Widgets;

/// <summary>Pictures behind a frame: photos, and windows into a landscape.</summary>
internal static class Frames
{
    private const float WindowRadius = 48;

    /// <summary>A picture with a porcelain border and a thin foot.</summary>
    /// <param name="border">Its width; larger pictures have more.</param>
    public static Image Photo(Node parent, Sprite sprite, float x, float y, float width, float height, float border = 9)
    {
        var colour = Theme.Style.Colour;
        var radius = Math.Min(width, height) * 0.1f;
        var frame = new RaisedPart(colour.Porcelain, colour.BiscuitDeep, border * 0.7f, radius + border)
        {
            Shadow = Parts.Cast(Theme.Style.Shadow.Small),
        };
        var node = Surfaces.Part(parent, frame, x, y, width + 2 * border, height + 2.7f * border).Node;
        var picture = Masked(node, border + height / 2, width, height, radius);
        return picture.Add<Image>(image => (image.Sprite, image.RaycastTarget) = (sprite, false));
    }

    /// <summary>A piece of a landscape in a card; objects can stand on the node that is answered.</summary>
    public static Node Window(Node parent, Chapter chapter, float x, float y, float width, float height, float radius = WindowRadius)
    {
        var node = new Node("Window", parent);
        node.Rect.Top(x, y, width, height);
        Backdrop.Make(Masked(node, height / 2, width, height, radius), chapter);
        Surfaces.Part(node, new FlatPart(default, radius) { Border = new Border(Theme.Style.Colour.PlumDeep.WithAlpha(41), 6) }, 0, height / 2, width, height);
        return node;
    }

    private static Node Masked(Node parent, float y, float width, float height, float radius)
    {
        var node = new Node("Picture", parent);
        node.Rect.Top(0, y, width, height);
        node.Add<RectMask>(mask => mask.Radius = radius);
        return node;
    }
}

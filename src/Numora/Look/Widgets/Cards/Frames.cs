using Engine.Drawing;
using Engine.Scene;
using Numora.Landscapes;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Pictures behind a frame: photos, and windows into a landscape.</summary>
internal static class Frames
{
    private const float WindowRadius = 48;

    /// <summary>A picture with a porcelain border and a thin foot.</summary>
    /// <param name="border">Its width; larger pictures have more.</param>
    public static Image Photo(Node parent, Sprite sprite, float x, float y, float width, float height, float border = 9)
    {
        var (frame, size) = PhotoFrame(width, height, border);
        var node = Surfaces.Part(parent, frame, x, y, size.Width, size.Height).Node;
        var picture = Masked(node, border + height / 2, width, height, PhotoRadius(width, height));
        return picture.Add<Image>(image => (image.Sprite, image.RaycastTarget) = (sprite, false));
    }

    /// <summary>What lies behind a <see cref="Photo"/>, for who has it painted ahead.</summary>
    public static (Part Part, SKSize Size) PhotoFrame(float width, float height, float border)
    {
        var colour = Theme.Style.Colour;
        var part = new RaisedPart(colour.Porcelain, colour.BiscuitDeep, border * 0.7f, PhotoRadius(width, height) + border)
        {
            Shadow = Parts.Cast(Theme.Style.Shadow.Small),
        };
        return (part, new SKSize(width + 2 * border, height + 2.7f * border));
    }

    /// <summary>A piece of a landscape in a card; objects can stand on the node that is answered.</summary>
    /// <param name="lower">By how much the piece lies below the landscape's middle: less sky, more ground.</param>
    public static Node Window(
        Node parent, Chapter chapter, float x, float y, float width, float height, float radius = WindowRadius, float lower = 0)
    {
        var node = new Node("Window", parent);
        node.Rect.Top(x, y, width, height);
        var picture = Node.Filling("Picture", node);
        picture.Add<RectMask>(mask => mask.Radius = radius);
        var land = Node.Filling("Land", picture);
        land.Rect.Fill(top: -2 * lower);
        Backdrop.Make(land, chapter);
        Surfaces.On(Node.Filling("Border", node), new FlatPart(default, radius) { Border = new Border(Theme.Style.Colour.PlumDeep.WithAlpha(41), 6) });
        return node;
    }

    private static float PhotoRadius(float width, float height) => Math.Min(width, height) * 0.1f;

    private static Node Masked(Node parent, float y, float width, float height, float radius)
    {
        var node = new Node("Picture", parent);
        node.Rect.Top(0, y, width, height);
        node.Add<RectMask>(mask => mask.Radius = radius);
        return node;
    }
}

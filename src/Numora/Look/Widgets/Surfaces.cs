using Engine.Drawing;
using Engine.Scene;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>
/// Puts parts and drawings on a parent. <c>x</c> runs from the parent's middle, <c>y</c> down from its upper edge; both
/// name the middle of what is placed.
/// </summary>
internal static class Surfaces
{
    public static PartView Part(Node parent, Part part, float x, float y, float width, float height, bool catches = false)
    {
        var view = On(new Node(part.GetType().Name, parent), part, catches);
        view.Node.Rect.Top(x, y, width, height);
        return view;
    }

    /// <summary>Lets an existing node show a part.</summary>
    /// <param name="catches">Whether the pointer stops here: for what covers things that can be touched.</param>
    public static PartView On(Node node, Part part, bool catches = false) => node.Add<PartView>(view =>
    {
        view.Part = part;
        view.RaycastTarget = catches;
    });

    /// <summary>A drawing of the art folder in a square.</summary>
    /// <param name="ink">Colours a glyph; objects keep their own colours.</param>
    public static Image Art(Node parent, string name, float x, float y, float size, SKColor? ink = null) =>
        Art(parent, name, x, y, size, size, ink);

    public static Image Art(Node parent, string name, float x, float y, float width, float height, SKColor? ink = null)
    {
        var node = new Node(name, parent);
        node.Rect.Top(x, y, width, height);
        return node.Add<Image>(image =>
        {
            image.Sprite = ink is { } colour ? Theme.Art(name, colour) : Theme.Art(name);
            image.PreserveAspect = true;
            image.RaycastTarget = false;
        });
    }
}

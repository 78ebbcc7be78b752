/*
 * Puts a plum part, a porcelain picture and a button on one node, which joins its parent only when
 * it is complete.
 */
using Engine.Scene;
using Tolvane.UI.Buttons;

namespace Numora.Look.Widgets;

/// <summary>The small round way to an explanation, on light cards.</summary>
internal static class InfoDots
{
    /// <summary>
    /// A share of the size, so the picture grows with it: 42 at the usual 68, 84 at 136.
    /// </summary>
    private const float Glyph = 42 / 68f;

    public static VelkoButton Make(Node parent, float x, float y, float size = 68)
    {
        var node = new Node("Info");
        node.Rect.Top(x, y, size, size);
        Surfaces.On(node, new Painters.FlatPart(Theme.Style.Colour.Plum), catches: true);
        Surfaces.Art(node, "info", 0, size / 2, size * Glyph, Theme.Style.Colour.Porcelain);
        var button = Buttons.On(node);
        node.SetParent(parent);
        return button;
    }
}

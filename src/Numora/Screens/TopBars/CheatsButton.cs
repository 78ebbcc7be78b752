using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;

namespace Numora.Screens.TopBars;

/// <summary>The way to the makers' tools, for those who may see them.</summary>
internal static class CheatsButton
{
    public const float Size = 84;

    /// <summary>To be placed by the caller.</summary>
    public static Node Make(Node parent, Action open)
    {
        var node = new Node("Cheats", parent);
        node.Rect.Centre(0, 0, Size, Size);
        Surfaces.On(node, new RaisedPart(Theme.Style.Colour.Plum, Theme.Style.Colour.PlumDeep, 6, 28), catches: true);
        Surfaces.Art(node, "settings", 0, Size / 2 - 3, 46, Theme.Style.Colour.Porcelain);
        Buttons.On(node).DoOnClick += open;
        return node;
    }
}

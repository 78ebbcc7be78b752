using Engine.Scene;

namespace Tolvane.Screens;

/// <summary>Starts the layout of a screen: its node, a background and a content part, all filling the screen.</summary>
public static class ScreenTemplate
{
    /// <param name="layout">Fills the detached parts and sets the screen's fields.</param>
    /// <param name="keepInMemory">One instance is parked after closing and shown again.</param>
    public static Template<T> Of<T>(Action<T, Node, Node> layout, bool keepInMemory = false)
        where T : ZumScreen, new() =>
        new(() => Build(layout, keepInMemory));

    private static T Build<T>(Action<T, Node, Node> layout, bool keepInMemory)
        where T : ZumScreen, new()
    {
        var node = Node.Filling(typeof(T).Name);
        var background = Node.Filling("Background", node);
        var content = Node.Filling("Content", node);
        return node.Add<T>(screen =>
        {
            screen.KeepInMemory = keepInMemory;
            screen.BgToReParent = background;
            screen.ContentToReParent = content;
            layout(screen, background, content);
        });
    }
}

using Engine.Hosting;
using Engine.Scene;

namespace Engine.Layout;

/// <summary>
/// The one owner of layout. Keeps the roots whose groups or fitters are out of date and lays them out from the root
/// down: once a frame before drawing, or earlier when something that depends on them is read.
/// </summary>
public sealed class LayoutManager
{
    private const int MostPasses = 8;

    private readonly List<Node> _dirty = [];
    private readonly List<Node> _resized = [];
    private bool _running;

    /// <summary>Layout roots laid out since the start; an idle screen adds none.</summary>
    public long LayoutCount { get; private set; }

    internal bool IsDirty => _dirty.Count > 0 || _resized.Count > 0;

    /// <summary>Marks the node's layout, and all that its size can change, as out of date.</summary>
    public static void MarkDirty(Node? node)
    {
        if (node is null or { IsDestroyed: true } || GameHost.Current?.Layout is not { } layout)
            return;

        var root = FindRoot(node);
        if (root == null || layout._dirty.Contains(root))
            return;

        layout._dirty.Add(root);
        GameHost.Current.RequestDraw();
    }

    internal static void ChildrenChanged(Node? parent) => MarkDirty(parent);

    internal static void Resized(Node node)
    {
        if (GameHost.Current?.Layout is not { } layout)
            return;
        if (node.Components.Count > 0)
            layout._resized.Add(node);
        if (Controls(node))
            MarkDirty(node);
    }

    /// <summary>Runs what the node's size and place depend on.</summary>
    internal static void Resolve(Node node)
    {
        if (GameHost.Current?.Layout is not { } layout || layout._dirty.Count == 0 || layout._running)
            return;

        while (TopmostDirty(layout, node) is { } root)
            layout.LayOut(root);
    }

    /// <summary>Lays out everything pending, then tells the components whose rectangles changed.</summary>
    internal void Run()
    {
        for (var pass = 0; IsDirty; pass++)
        {
            if (pass == MostPasses)
            {
                var offender = _dirty.Count > 0 ? _dirty[0] : _resized[0];
                GameHost.Report(new InvalidOperationException($"The layout of '{offender.Path}' does not settle."), null);
                _dirty.Clear();
                _resized.Clear();
                return;
            }

            foreach (var root in _dirty.ToArray())
                if (_dirty.Contains(root))
                    LayOut(root);
            TellResized();
        }
    }

    /// <summary>Lays out the node's chain at once, pending or not.</summary>
    public static void ForceRebuild(Node node)
    {
        MarkDirty(node);
        Resolve(node);
    }

    private void LayOut(Node root)
    {
        _dirty.Remove(root);
        if (root.IsDestroyed)
            return;

        LayoutCount++;
        _running = true;
        try
        {
            Place(root, Axis.Horizontal);
            Place(root, Axis.Vertical);
        }
        finally
        {
            _running = false;
        }
    }

    private static void Place(Node node, Axis axis)
    {
        if (!node.ActiveSelf)
            return;

        var controls = false;
        foreach (var component in node.Components)
        {
            if (component is not ILayoutController controller || !component.Enabled)
                continue;

            controls = true;
            component.Guard(() => controller.LayOut(axis));
        }

        if (!controls)
            return;
        foreach (var child in node.Children)
            Place(child, axis);
    }

    private void TellResized()
    {
        if (_resized.Count == 0)
            return;

        var changed = _resized.ToArray();
        _resized.Clear();
        foreach (var node in changed)
            if (!node.IsDestroyed && node.Rect.TakeSizeChange())
                foreach (var component in node.Components.ToArray())
                    component.Guard(component.OnRectChanged);
    }

    private static Node? FindRoot(Node node)
    {
        var root = Controls(node) ? node : null;
        for (var parent = node.Parent; parent != null && IsGroup(parent); parent = parent.Parent)
            root = parent;
        return root;
    }

    private static Node? TopmostDirty(LayoutManager layout, Node node)
    {
        Node? found = null;
        for (var current = node; current != null; current = current.Parent)
            if (layout._dirty.Contains(current))
                found = current;
        return found;
    }

    private static bool Controls(Node node)
    {
        foreach (var component in node.Components)
            if (component is ILayoutController && component.Enabled)
                return true;

        return false;
    }

    private static bool IsGroup(Node node)
    {
        foreach (var component in node.Components)
            if (component is ILayoutGroup && component.Enabled)
                return true;

        return false;
    }
}

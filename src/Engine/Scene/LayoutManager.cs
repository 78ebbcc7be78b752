using Engine.Running;

namespace Engine.Scene;

/// <summary>
/// The one owner of layout. Keeps the roots whose groups or fitters are out of date and lays them out from the root
/// down: once a frame before drawing, or earlier when something that depends on them is read.
/// </summary>
public sealed partial class LayoutManager
{
    private const int MostPasses = 8;

    private readonly List<Node> _dirty = [];
    private int _pending;
    private Node? _current;

    /// <summary>Layout roots laid out since the start; an idle screen adds none.</summary>
    public long LayoutCount { get; private set; }

    internal bool IsDirty => _pending > 0 || _resized.Count > 0;

    /// <summary>Marks the node's layout, and all that its size can change, as out of date.</summary>
    public static void MarkDirty(Node? node)
    {
        if (node is null or { IsDestroyed: true } || Part<LayoutManager>.Current is not { } layout)
            return;

        var root = FindRoot(node);
        if (root == null || root == layout._current || root.Rect.LayoutPending)
            return;

        root.Rect.LayoutPending = true;
        layout._pending++;
        layout._dirty.Add(root);
        Part<Stage>.Current?.RequestDraw();
    }

    internal static void ChildrenChanged(Node? parent)
    {
        if (parent != null && IsGroup(parent))
            MarkDirty(parent);
    }

    internal static void ComponentsChanged(Component component)
    {
        if (component is ILayoutElement or ILayoutController or ILayoutIgnorer)
            MarkDirty(component.Node);
    }

    /// <summary>Runs what the node's size and place depend on; its own group only matters when it sizes the node too.</summary>
    internal static void Resolve(Node node)
    {
        if (Part<LayoutManager>.Current is not { _pending: > 0, _current: null } layout)
            return;
        if (node.Parent is { } parent)
            while (FindTopmostPending(parent) is { } root)
                layout.LayOut(root);
        if (node.Rect.LayoutPending && IsFitted(node))
            layout.LayOut(node);
    }

    /// <summary>Lays out everything pending, then tells the components whose rectangles changed.</summary>
    internal void Run()
    {
        for (var pass = 0; IsDirty; pass++)
        {
            if (pass == MostPasses)
            {
                GiveUp();
                return;
            }

            for (var (i, count) = (0, _dirty.Count); i < count; i++)
                if (_dirty[i].Rect.LayoutPending)
                    LayOutFromTop(_dirty[i]);
            _dirty.RemoveAll(static node => !node.Rect.LayoutPending);
            TellResized();
        }
    }

    private void LayOutFromTop(Node root)
    {
        while (FindTopmostPending(root) is { } topmost)
            LayOut(topmost);
    }

    private void LayOut(Node root)
    {
        Settle(root);
        if (root.IsDestroyed)
            return;

        LayoutCount++;
        _current = root;
        try
        {
            Fit(root, Axis.Horizontal);
            Place(root, Axis.Horizontal);
            Fit(root, Axis.Vertical);
            Place(root, Axis.Vertical);
        }
        catch (Exception exception)
        {
            Guarded.Report(exception, root);
        }

        _current = null;
    }

    private void Settle(Node node)
    {
        if (!node.Rect.LayoutPending)
            return;

        node.Rect.LayoutPending = false;
        _pending--;
    }

    private void GiveUp()
    {
        var offender = _dirty.Count > 0 ? _dirty[0] : _resized[0];
        Guarded.Report(new InvalidOperationException($"The layout of '{offender.Path}' does not settle."), offender);
        foreach (var node in _dirty)
            node.Rect.LayoutPending = false;
        _dirty.Clear();
        _pending = 0;
        ForgetResized();
    }

    /// <summary>Sizes that follow from the content, children first.</summary>
    private void Fit(Node node, Axis axis)
    {
        // It may have been a root of its own before its parent became a group.
        Settle(node);
        if (FindGroup(node) is { } group)
        {
            group.TakeOver(axis);
            foreach (var child in (List<Node>)node.Children)
                Fit(child, axis);
        }

        foreach (var component in (List<Component>)node.Components)
            if (component is ILayoutController and not ILayoutGroup && component.Enabled)
                Run(component, axis);
    }

    /// <summary>Places of children, parents first.</summary>
    private static void Place(Node node, Axis axis)
    {
        var places = false;
        foreach (var component in (List<Component>)node.Components)
        {
            if (component is not ILayoutGroup || !component.Enabled)
                continue;

            places = true;
            Run(component, axis);
        }

        if (!places)
            return;
        foreach (var child in (List<Node>)node.Children)
            Place(child, axis);
    }

    private static void Run(Component component, Axis axis)
    {
        try
        {
            ((ILayoutController)component).LayOut(axis);
        }
        catch (Exception exception)
        {
            Guarded.Report(exception, component);
        }
    }
}

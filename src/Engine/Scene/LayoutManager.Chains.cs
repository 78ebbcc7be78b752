/*
 * Finds the root from which a layout must run, and queues nodes whose components must hear of a
 * new size. Resized queues the node and marks its layout out of date, while Activated only queues
 * it. TellResized empties the queue at the end of a layout pass; hooks called there can queue
 * more, which leads to another pass.
 */
using Engine.Running;

namespace Engine.Scene;

/// <summary>Which nodes are laid out together, and who hears of a new size.</summary>
public sealed partial class LayoutManager
{
    private List<Node> _resized = [];
    private List<Node> _telling = [];

    /// <summary>The node has, or may have, another size.</summary>
    internal static void Resized(Node node)
    {
        if (Part<LayoutManager>.Current is not { } layout)
            return;

        layout.Note(node);
        MarkDirty(node);
    }

    /// <summary>Its components have not heard of sizes set while it was off.</summary>
    internal static void Activated(Node node) => Part<LayoutManager>.Current?.Note(node);

    private void Note(Node node)
    {
        if (node.Components.Count == 0 || node.Rect.ResizeNoted)
            return;

        node.Rect.ResizeNoted = true;
        _resized.Add(node);
    }

    /// <summary>
    /// Swapping the lists lets hooks queue nodes while the other list is walked; those wait for the
    /// next pass.
    /// </summary>
    private void TellResized()
    {
        (_resized, _telling) = (_telling, _resized);
        foreach (var node in _telling)
        {
            // Cleared before the hooks run, so that a node resized by one of them can be queued
            // again.
            node.Rect.ResizeNoted = false;
            if (node.ActiveInHierarchy && node.Rect.TakeSizeChange())
                Tell(node);
        }

        _telling.Clear();
    }

    private static void Tell(Node node)
    {
        // Walked by index because a hook may add or remove components, which would break an
        // enumerator.
        for (var i = 0; i < node.Components.Count; i++)
        {
            var component = node.Components[i];
            try
            {
                if (component.IsActiveAndEnabled)
                    component.OnRectChanged();
            }
            catch (Exception exception)
            {
                Guarded.Report(exception, component);
            }
        }
    }

    /// <summary>
    /// The flags must fall with the list: Note would refuse a node that stayed marked.
    /// </summary>
    private void ForgetResized()
    {
        foreach (var node in _resized)
            node.Rect.ResizeNoted = false;
        _resized.Clear();
    }

    /// <summary>The topmost node of the unbroken chain of groups above, or the node itself when it is laid out alone.</summary>
    private static Node? FindRoot(Node node)
    {
        // For a text in group B inside group A the answer is A; null means that neither the node
        // nor its parent lays anything out.
        var root = Controls(node) ? node : null;
        for (var parent = node.Parent; parent != null && IsGroup(parent); parent = parent.Parent)
            root = parent;
        return root;
    }

    /// <summary>
    /// Unlike FindRoot, this climbs past nodes that are no groups, so an outer layout runs before
    /// one inside it.
    /// </summary>
    private static Node? FindTopmostPending(Node node)
    {
        Node? found = null;
        for (var current = node; current != null; current = current.Parent)
            if (current.Rect.LayoutPending)
                found = current;
        return found;
    }

    /// <summary>
    /// Looks at the component's own flag, so a switched-off node counts too. The cast spares
    /// foreach an allocated enumerator.
    /// </summary>
    private static bool Controls(Node node)
    {
        foreach (var component in (List<Component>)node.Components)
            if (component is ILayoutController && component.Enabled)
                return true;

        return false;
    }

    private static bool IsGroup(Node node) => FindGroup(node) != null;

    private static ILayoutGroup? FindGroup(Node node)
    {
        foreach (var component in (List<Component>)node.Components)
            if (component is ILayoutGroup group && component.Enabled)
                return group;

        return null;
    }

    private static bool IsFitted(Node node)
    {
        foreach (var component in (List<Component>)node.Components)
            if (component is ILayoutController and not ILayoutGroup && component.Enabled)
                return true;

        return false;
    }
}

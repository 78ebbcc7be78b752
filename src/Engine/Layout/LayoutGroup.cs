using Engine.Scene;

namespace Engine.Layout;

/// <summary>
/// Places the node's active children. Their anchors, places and controlled sizes belong to the group: what is set by
/// hand lasts until the next layout.
/// </summary>
public abstract class LayoutGroup : LayoutComponent, ILayoutElement, ILayoutGroup
{
    public Margins Padding { get; set => SetProperty(ref field, value); }

    /// <summary>Where the content goes when there is room left over.</summary>
    public Alignment ChildAlignment { get; set => SetProperty(ref field, value); } = Alignment.TopLeft;

    public virtual int LayoutPriority => 0;

    protected List<Node> Laid { get; } = [];

    public abstract float MinSize(Axis axis);

    public abstract float PreferredSize(Axis axis);

    public virtual float FlexibleSize(Axis axis) => -1;

    public void TakeOver(Axis axis)
    {
        foreach (var child in (List<Node>)Node.Children)
            if (TakesPart(child))
                child.Rect.Unstretch(axis);
    }

    public void LayOut(Axis axis)
    {
        CollectChildren();
        if (Laid.Count > 0)
            Place(axis);
        Laid.Clear();
    }

    /// <summary>Places <see cref="Laid"/> along one axis.</summary>
    protected abstract void Place(Axis axis);

    /// <summary>Room inside the padding.</summary>
    protected float Available(Axis axis) => Length(Node, axis) - Padding.Sum(axis);

    /// <summary>Distance of content of that length from the left or upper edge.</summary>
    protected float StartOffset(Axis axis, float contentSize) =>
        Padding.Before(axis) + (Available(axis) - contentSize) * AlignmentShare(axis);

    /// <summary>0 left or top, 1 right or bottom.</summary>
    protected float AlignmentShare(Axis axis)
    {
        var point = Rect2D.Point(ChildAlignment);
        return axis == Axis.Horizontal ? point.X : 1 - point.Y;
    }

    protected static void SetChild(Node child, Axis axis, float offset, float length) =>
        child.Rect.Drive(axis, offset, length);

    protected static float Length(Node node, Axis axis) =>
        axis == Axis.Horizontal ? node.Rect.CurrentSize.X : node.Rect.CurrentSize.Y;

    /// <summary>Active children that take part.</summary>
    protected static bool TakesPart(Node child)
    {
        if (!child.ActiveSelf)
            return false;

        foreach (var component in (List<Component>)child.Components)
            if (component is ILayoutIgnorer { IgnoreLayout: true } && component.Enabled)
                return false;

        return true;
    }

    private void CollectChildren()
    {
        Laid.Clear();
        foreach (var child in (List<Node>)Node.Children)
            if (TakesPart(child))
                Laid.Add(child);
    }
}

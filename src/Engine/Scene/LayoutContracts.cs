namespace Engine.Scene;

/// <summary>Tells a group how large a node wants to be; -1 leaves a value to the next source.</summary>
public interface ILayoutElement
{
    float MinSize(Axis axis);

    float PreferredSize(Axis axis);

    float FlexibleSize(Axis axis);

    /// <summary>Of several sources on one node, the highest that gives a value holds.</summary>
    int LayoutPriority { get; }
}

/// <summary>
/// Sizes its own node by its content (a fitter, children first) or places its children (a group, parents first). Called
/// for a whole chain horizontally, then the same vertically, since heights of texts follow from their widths. Must not
/// change anything else.
/// </summary>
public interface ILayoutController
{
    void LayOut(Axis axis);
}

/// <summary>A controller that places children: its node's children take part in one chain with it.</summary>
public interface ILayoutGroup : ILayoutController
{
    /// <summary>Before anything is measured: children that take part no longer stretch with the node.</summary>
    void TakeOver(Axis axis);
}

/// <summary>Keeps a child out of its parent's group.</summary>
public interface ILayoutIgnorer
{
    bool IgnoreLayout { get; }
}

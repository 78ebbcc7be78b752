using Engine.Scene;

namespace Engine.Layout;

/// <summary>Sizes given by hand; -1 leaves a value to the node's other components.</summary>
public sealed class LayoutElement : LayoutComponent, ILayoutElement, ILayoutIgnorer
{
    public float MinWidth { get; set => SetProperty(ref field, value); } = -1;

    public float MinHeight { get; set => SetProperty(ref field, value); } = -1;

    public float PreferredWidth { get; set => SetProperty(ref field, value); } = -1;

    public float PreferredHeight { get; set => SetProperty(ref field, value); } = -1;

    /// <summary>Share of what is left over, against the shares of the others.</summary>
    public float FlexibleWidth { get; set => SetProperty(ref field, value); } = -1;

    public int LayoutPriority { get; set => SetProperty(ref field, value); } = 1;

    /// <summary>The parent's group neither places the node nor leaves room for it.</summary>
    public bool IgnoreLayout { get; set => SetProperty(ref field, value); }

    public float MinSize(Axis axis) => axis == Axis.Horizontal ? MinWidth : MinHeight;

    public float PreferredSize(Axis axis) => axis == Axis.Horizontal ? PreferredWidth : PreferredHeight;

    public float FlexibleSize(Axis axis) => axis == Axis.Horizontal ? FlexibleWidth : -1;
}

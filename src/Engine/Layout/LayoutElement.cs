using Engine.Scene;

namespace Engine.Layout;

/// <summary>Sizes given by hand; -1 leaves a value to the node's other components.</summary>
public sealed class LayoutElement : LayoutComponent, ILayoutElement, ILayoutIgnorer
{
    private float _minWidth = -1;
    private float _minHeight = -1;
    private float _preferredWidth = -1;
    private float _preferredHeight = -1;
    private float _flexibleWidth = -1;
    private int _priority = 1;
    private bool _ignoreLayout;

    public float MinWidth
    {
        get => _minWidth;
        set => SetProperty(ref _minWidth, value);
    }

    public float MinHeight
    {
        get => _minHeight;
        set => SetProperty(ref _minHeight, value);
    }

    public float PreferredWidth
    {
        get => _preferredWidth;
        set => SetProperty(ref _preferredWidth, value);
    }

    public float PreferredHeight
    {
        get => _preferredHeight;
        set => SetProperty(ref _preferredHeight, value);
    }

    /// <summary>Share of what is left over, against the shares of the others.</summary>
    public float FlexibleWidth
    {
        get => _flexibleWidth;
        set => SetProperty(ref _flexibleWidth, value);
    }

    public int LayoutPriority
    {
        get => _priority;
        set => SetProperty(ref _priority, value);
    }

    /// <summary>The parent's group neither places the node nor leaves room for it.</summary>
    public bool IgnoreLayout
    {
        get => _ignoreLayout;
        set => SetProperty(ref _ignoreLayout, value);
    }

    public float MinSize(Axis axis) => axis == Axis.Horizontal ? _minWidth : _minHeight;

    public float PreferredSize(Axis axis) => axis == Axis.Horizontal ? _preferredWidth : _preferredHeight;

    public float FlexibleSize(Axis axis) => axis == Axis.Horizontal ? _flexibleWidth : -1;
}

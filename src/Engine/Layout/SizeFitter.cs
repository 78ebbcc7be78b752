using Engine.Scene;

namespace Engine.Layout;

/// <summary>Gives the node the size that its content prefers.</summary>
public sealed class SizeFitter : LayoutComponent, ILayoutController
{
    private bool _fitWidth = true;
    private bool _fitHeight = true;

    public bool FitWidth
    {
        get => _fitWidth;
        set => SetProperty(ref _fitWidth, value);
    }

    public bool FitHeight
    {
        get => _fitHeight;
        set => SetProperty(ref _fitHeight, value);
    }

    public void LayOut(Axis axis)
    {
        if (axis == Axis.Horizontal ? _fitWidth : _fitHeight)
            Node.Rect.Fit(axis, LayoutSize.Preferred(Node, axis));
    }
}

/*
 * Fits a node's own rectangle to the preferred size of its content, one axis per LayOut call,
 * leaving an axis untouched while its flag is off.
 */
using Engine.Scene;

namespace Engine.Layout;

/// <summary>Gives the node the size that its content prefers.</summary>
public sealed class SizeFitter : LayoutComponent, ILayoutController
{
    public bool FitWidth { get; set => SetProperty(ref field, value); } = true;

    public bool FitHeight { get; set => SetProperty(ref field, value); } = true;

    public void LayOut(Axis axis)
    {
        if (axis == Axis.Horizontal ? FitWidth : FitHeight)
            Node.Rect.Fit(axis, LayoutSize.Preferred(Node, axis));
    }
}

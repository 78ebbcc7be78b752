using System.Numerics;

namespace Engine.Scene;

/// <summary>The side of the layout: sets places and sizes while layout runs, without asking for it.</summary>
public sealed partial class Rect2D
{
    // Sums of floats swing in their last digits; a new size for that would lay out for ever.
    private const float Tolerance = 0.005f;

    /// <summary>In the manager's list of roots out of date.</summary>
    internal bool LayoutPending { get; set; }

    /// <summary>In the manager's list of nodes that may have another size.</summary>
    internal bool ResizeNoted { get; set; }

    /// <summary>Keeps its present length whatever happens to the parent.</summary>
    internal void Unstretch(Axis axis)
    {
        if (Along(_anchorMin, axis) == Along(_anchorMax, axis))
            return;

        With(ref _sizeDelta, axis, Along(CurrentSize - SecondGrowth, axis));
        With(ref _anchorMax, axis, Along(_anchorMin, axis));
        Resized();
    }

    /// <summary>Placed by the parent's group: distance from its left or upper edge, and length.</summary>
    internal void Drive(Axis axis, float offset, float length)
    {
        var along = axis == Axis.Horizontal;
        var anchor = along ? 0 : 1;
        var place = along ? offset + length * Pivot.X : -offset - length * (1 - Pivot.Y);
        var anchored = Along(_anchorMin, axis) == anchor && Along(_anchorMax, axis) == anchor;
        if (anchored && IsClose(Along(_sizeDelta, axis), length))
        {
            if (IsClose(Along(_anchoredPosition, axis), place))
                return;

            With(ref _anchoredPosition, axis, place);
            Moved();
            return;
        }

        With(ref _anchorMin, axis, anchor);
        With(ref _anchorMax, axis, anchor);
        With(ref _sizeDelta, axis, length);
        With(ref _anchoredPosition, axis, place);
        Resized();
    }

    /// <summary>Sized by its own content, whatever the anchors span.</summary>
    internal void Fit(Axis axis, float length)
    {
        if (IsClose(Along(CurrentSize, axis), length))
            return;

        var span = Along(CurrentSize - _sizeDelta, axis);
        With(ref _sizeDelta, axis, length - span);
        Resized();
    }

    private static bool IsClose(float a, float b) => Math.Abs(a - b) < Tolerance;

    private static float Along(Vector2 value, Axis axis) => axis == Axis.Horizontal ? value.X : value.Y;

    private static void With(ref Vector2 field, Axis axis, float value)
    {
        if (axis == Axis.Horizontal)
            field.X = value;
        else
            field.Y = value;
    }
}

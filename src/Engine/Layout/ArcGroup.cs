/*
 * Lays children out in a row and gives each a height read from a curve. The base class collects
 * the children into Laid and calls Place once per axis: the horizontal pass sets x and width, the
 * vertical one y and height. Both the wanted height and the placing sample the curve at evenly
 * spread shares of the row, whatever the children's widths. Sizes are asked for outside a layout
 * too, so PreferredSize walks the node's children instead of Laid.
 */
using System.Numerics;
using Engine.Scene;

namespace Engine.Layout;

/// <summary>Children from left to right, lifted along a curve: the larger its value, the higher the child.</summary>
public class ArcGroup : LayoutGroup
{
    /// <summary>Height over the share of the way, 0 to 1; a flat line without one.</summary>
    public Func<float, float>? Curve { get; set => SetProperty(ref field, value); }

    public float ArcHeight { get; set => SetProperty(ref field, value); } = 100;

    public float Spacing { get; set => SetProperty(ref field, value); } = 10;

    /// <summary>Size of every child; 0 leaves that length to what the child prefers.</summary>
    public Vector2 CellSize { get; set => SetProperty(ref field, value); }

    /// <summary>Steps down by the spacing from child to child instead of following the curve.</summary>
    public bool EqualXYSpacing { get; set => SetProperty(ref field, value); }

    public bool InvertArc { get; set => SetProperty(ref field, value); }

    /// <summary>Hands the heights out from right to left.</summary>
    public bool ReverseOrder { get; set => SetProperty(ref field, value); }

    /// <summary>Stretches the curve's own range to the whole arc height.</summary>
    public bool NormalizeCurve { get; set => SetProperty(ref field, value); } = true;

    /// <summary>
    /// The width may shrink to nothing, but the height is never given up.
    /// </summary>
    public override float MinSize(Axis axis) => axis == Axis.Horizontal ? 0 : PreferredSize(axis);

    public override float PreferredSize(Axis axis)
    {
        float count = 0, widths = 0, height = 0;
        foreach (var child in (List<Node>)Node.Children)
        {
            if (!TakesPart(child))
                continue;

            count++;
            widths += WidthOf(child);
            height = Math.Max(height, HeightOf(child));
        }

        // Three children 50 wide with spacing 10 want 170 plus padding. With no children the width
        // is 0, without even the padding.
        if (axis == Axis.Horizontal)
            return count == 0 ? 0 : widths + Spacing * (count - 1) + Padding.Sum(axis);

        return height + FindLift((int)count) + Padding.Sum(axis);
    }

    protected override void Place(Axis axis)
    {
        if (axis == Axis.Horizontal)
            PlaceAlong();
        else
            PlaceOnCurve();
    }

    private void PlaceAlong()
    {
        var x = StartOffset(Axis.Horizontal, CellSize.X * Laid.Count + Spacing * (Laid.Count - 1));
        foreach (var child in Laid)
        {
            SetChild(child, Axis.Horizontal, x, WidthOf(child));
            x += WidthOf(child) + Spacing;
        }
    }

    private void PlaceOnCurve()
    {
        var start = StartOffset(Axis.Vertical, CellSize.Y);
        var (low, range) = NormalizeCurve ? FindRange() : (0, 1);
        var y = 0f;
        for (var step = 0; step < Laid.Count; step++)
        {
            // Normalized heights run from -0.5 to 0.5 around the start. Offsets count from the
            // upper edge, so a lift is subtracted: with an arc height of 100 the curve's top lands
            // 50 above the start and its bottom 50 below.
            var height = (Sample(Share(step, Laid.Count)) - low) / range - 0.5f;
            if (step > 0 && EqualXYSpacing)
                y += HeightOf(Laid[step]) / 2 - Spacing - HeightOf(Laid[step - 1]) / 2;
            else
                y = start - ArcHeight * (InvertArc ? -height : height);

            // Only the height changes hands: with four children, the height of step 0 goes to
            // Laid[3], which keeps its x.
            var child = Laid[ReverseOrder ? Laid.Count - 1 - step : step];
            SetChild(child, Axis.Vertical, y, HeightOf(child));
        }
    }

    private float FindLift(int count)
    {
        var lift = 0f;
        // The absolute value is taken because a dip below zero needs room as well.
        for (var i = 0; i < count; i++)
            lift = Math.Max(lift, Math.Abs(Sample(Share(i, count)) * ArcHeight));
        return lift;
    }

    private (float Low, float Range) FindRange()
    {
        // At least 50 steps, both ends included, so that peaks between the children are likely to
        // count too.
        var samples = Math.Max(2 * Laid.Count, 50);
        var (low, high) = (float.MaxValue, float.MinValue);
        for (var i = 0; i <= samples; i++)
        {
            var value = Sample(i / (float)samples);
            (low, high) = (Math.Min(low, value), Math.Max(high, value));
        }

        var range = high - low;
        // A flat or missing curve has no range to divide by, so its values are used as they are.
        if (range <= 0.000001f * Math.Max(Math.Abs(low), Math.Abs(high)))
            return (0, 1);

        // A tiny but real range is not stretched, which would blow slight differences up to the
        // full arc height.
        return (low, range < 0.0001f ? 1 : range);
    }

    private float Sample(float share) => Curve?.Invoke(share) ?? 0;

    /// <summary>
    /// Three children get 0, 0.5 and 1; a single one gets 0, which avoids dividing by zero.
    /// </summary>
    private static float Share(int index, int count) => count < 2 ? 0 : index / (float)(count - 1);

    private float WidthOf(Node child) => CellSize.X > 0 ? CellSize.X : LayoutSize.Preferred(child, Axis.Horizontal);

    private float HeightOf(Node child) => CellSize.Y > 0 ? CellSize.Y : LayoutSize.Preferred(child, Axis.Vertical);
}

using System.Numerics;
using Engine.Scene;

namespace Engine.Layout;

/// <summary>Children from left to right, lifted along a curve: the larger its value, the higher the child.</summary>
public class ArcGroup : LayoutGroup
{
    private Func<float, float>? _curve;
    private float _arcHeight = 100;
    private float _spacing = 10;
    private Vector2 _cellSize;
    private bool _equalSpacing;
    private bool _invertArc;
    private bool _reverseOrder;
    private bool _normalizeCurve = true;

    /// <summary>Height over the share of the way, 0 to 1; a flat line without one.</summary>
    public Func<float, float>? Curve
    {
        get => _curve;
        set => SetProperty(ref _curve, value);
    }

    public float ArcHeight
    {
        get => _arcHeight;
        set => SetProperty(ref _arcHeight, value);
    }

    public float Spacing
    {
        get => _spacing;
        set => SetProperty(ref _spacing, value);
    }

    /// <summary>Size of every child; 0 leaves that length to what the child prefers.</summary>
    public Vector2 CellSize
    {
        get => _cellSize;
        set => SetProperty(ref _cellSize, value);
    }

    /// <summary>Steps down by the spacing from child to child instead of following the curve.</summary>
    public bool EqualXYSpacing
    {
        get => _equalSpacing;
        set => SetProperty(ref _equalSpacing, value);
    }

    public bool InvertArc
    {
        get => _invertArc;
        set => SetProperty(ref _invertArc, value);
    }

    /// <summary>Hands the heights out from right to left.</summary>
    public bool ReverseOrder
    {
        get => _reverseOrder;
        set => SetProperty(ref _reverseOrder, value);
    }

    /// <summary>Stretches the curve's own range to the whole arc height.</summary>
    public bool NormalizeCurve
    {
        get => _normalizeCurve;
        set => SetProperty(ref _normalizeCurve, value);
    }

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

        if (axis == Axis.Horizontal)
            return count == 0 ? 0 : widths + _spacing * (count - 1) + Padding.Sum(axis);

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
        var x = StartOffset(Axis.Horizontal, _cellSize.X * Laid.Count + _spacing * (Laid.Count - 1));
        foreach (var child in Laid)
        {
            SetChild(child, Axis.Horizontal, x, WidthOf(child));
            x += WidthOf(child) + _spacing;
        }
    }

    private void PlaceOnCurve()
    {
        var start = StartOffset(Axis.Vertical, _cellSize.Y);
        var (low, range) = _normalizeCurve ? FindRange() : (0, 1);
        var y = 0f;
        for (var step = 0; step < Laid.Count; step++)
        {
            var height = (Sample(Share(step, Laid.Count)) - low) / range - 0.5f;
            if (step > 0 && _equalSpacing)
                y += HeightOf(Laid[step]) / 2 - _spacing - HeightOf(Laid[step - 1]) / 2;
            else
                y = start - _arcHeight * (_invertArc ? -height : height);

            var child = Laid[_reverseOrder ? Laid.Count - 1 - step : step];
            SetChild(child, Axis.Vertical, y, HeightOf(child));
        }
    }

    private float FindLift(int count)
    {
        var lift = 0f;
        for (var i = 0; i < count; i++)
            lift = Math.Max(lift, Math.Abs(Sample(Share(i, count)) * _arcHeight));
        return lift;
    }

    private (float Low, float Range) FindRange()
    {
        var samples = Math.Max(2 * Laid.Count, 50);
        var (low, high) = (float.MaxValue, float.MinValue);
        for (var i = 0; i <= samples; i++)
        {
            var value = Sample(i / (float)samples);
            (low, high) = (Math.Min(low, value), Math.Max(high, value));
        }

        var range = high - low;
        if (range <= 0.000001f * Math.Max(Math.Abs(low), Math.Abs(high)))
            return (0, 1);

        return (low, range < 0.0001f ? 1 : range);
    }

    private float Sample(float share) => _curve?.Invoke(share) ?? 0;

    private static float Share(int index, int count) => count < 2 ? 0 : index / (float)(count - 1);

    private float WidthOf(Node child) => _cellSize.X > 0 ? _cellSize.X : LayoutSize.Preferred(child, Axis.Horizontal);

    private float HeightOf(Node child) => _cellSize.Y > 0 ? _cellSize.Y : LayoutSize.Preferred(child, Axis.Vertical);
}

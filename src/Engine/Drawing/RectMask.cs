using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Clips to the node's rectangle, with round corners where asked.</summary>
public sealed class RectMask : Mask
{
    private float _radius;
    private float _padding;

    public float Radius
    {
        get => _radius;
        set
        {
            if (_radius == value)
                return;

            _radius = value;
            Redraw();
        }
    }

    /// <summary>Grows the visible part on every side.</summary>
    public float Padding
    {
        get => _padding;
        set
        {
            if (_padding == value)
                return;

            _padding = value;
            Redraw();
        }
    }

    public override bool Contains(Vector2 worldPoint)
    {
        if (!Node.Rect.TryWorldToLocal(worldPoint, out var local))
            return false;

        var (min, size) = Node.Rect.LocalBounds;
        var from = local - min;
        return from.X >= -_padding && from.Y >= -_padding && from.X <= size.X + _padding && from.Y <= size.Y + _padding;
    }

    internal override void Begin(SKCanvas canvas, SKRect bounds, float pixelScale)
    {
        var area = Reach(bounds)!.Value;
        if (_radius <= 0)
        {
            canvas.ClipRect(area, antialias: true);
            return;
        }

        using var shape = new SKRoundRect(area, _radius);
        canvas.ClipRoundRect(shape, antialias: true);
    }

    internal override SKRect? Reach(SKRect bounds) => SKRect.Inflate(bounds, _padding, _padding);
}

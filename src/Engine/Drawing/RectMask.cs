using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Clips to the node's rectangle, with round corners where asked; a square with an infinite radius is a circle.
/// </summary>
public sealed class RectMask : Mask
{
    private readonly SKRoundRect _shape = new();
    private float _radius;
    private float _padding;
    private bool _inverted;

    public float Radius
    {
        get => _radius;
        set => Set(ref _radius, value);
    }

    /// <summary>Grows the visible part on every side.</summary>
    public float Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    /// <summary>Shows what lies outside instead: a hole.</summary>
    public bool Inverted
    {
        get => _inverted;
        set => Set(ref _inverted, value);
    }

    public override bool Contains(Vector2 worldPoint) =>
        Node.Rect.TryWorldToLocal(worldPoint, out var local) ? IsInShape(local) != _inverted : _inverted;

    internal override void Begin(SKCanvas canvas, SKRect bounds, float pixelScale)
    {
        var operation = _inverted ? SKClipOperation.Difference : SKClipOperation.Intersect;
        var area = SKRect.Inflate(bounds, _padding, _padding);
        if (_radius <= 0)
        {
            canvas.ClipRect(area, operation, antialias: true);
            return;
        }

        var radius = RadiusWithin(area.Width, area.Height);
        _shape.SetRect(area, radius, radius);
        canvas.ClipRoundRect(_shape, operation, antialias: true);
    }

    internal override SKRect? Reach(SKRect bounds) => _inverted ? null : SKRect.Inflate(bounds, _padding, _padding);

    protected override void OnDestroyed() => _shape.Dispose();

    private bool IsInShape(Vector2 local)
    {
        var (min, size) = Node.Rect.LocalBounds;
        var half = size / 2 + new Vector2(_padding);
        var radius = RadiusWithin(half.X * 2, half.Y * 2);
        var beyondCorner = Vector2.Max(Vector2.Abs(local - min - size / 2) - half + new Vector2(radius), Vector2.Zero);
        return beyondCorner.LengthSquared() <= radius * radius;
    }

    private float RadiusWithin(float width, float height) => Math.Clamp(_radius, 0, Math.Max(0, Math.Min(width, height) / 2));
}

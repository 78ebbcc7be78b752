/*
 * Clips drawing to a rectangle, rounded or not, or to what lies outside it, and answers hits for
 * the same shape. Begin clips the canvas while Contains calculates with a point. Both grow the
 * rectangle by Padding and take the corner from RadiusWithin, so a change to one must be made in
 * the other.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Clips to the node's rectangle, with round corners where asked; a square with an infinite radius is a circle.
/// </summary>
public sealed class RectMask : Mask
{
    private readonly SKRoundRect _shape = new();

    public float Radius { get; set => Set(ref field, value); }

    /// <summary>Grows the visible part on every side.</summary>
    public float Padding { get; set => Set(ref field, value); }

    /// <summary>Shows what lies outside instead: a hole.</summary>
    public bool Inverted { get; set => Set(ref field, value); }

    /// <summary>
    /// A point that cannot be brought into the node's space counts as outside the shape.
    /// </summary>
    public override bool Contains(Vector2 worldPoint) =>
        Node.Rect.TryWorldToLocal(worldPoint, out var local) ? IsInShape(local) != Inverted : Inverted;

    internal override void Begin(SKCanvas canvas, SKRect bounds, float pixelScale)
    {
        var operation = Inverted ? SKClipOperation.Difference : SKClipOperation.Intersect;
        var area = SKRect.Inflate(bounds, Padding, Padding);
        if (Radius <= 0)
        {
            canvas.ClipRect(area, operation, antialias: true);
            return;
        }

        var radius = RadiusWithin(area.Width, area.Height);
        _shape.SetRect(area, radius, radius);
        canvas.ClipRoundRect(_shape, operation, antialias: true);
    }

    internal override SKRect? Reach(SKRect bounds) => Inverted ? null : SKRect.Inflate(bounds, Padding, Padding);

    protected override void OnDestroyed() => _shape.Dispose();

    private bool IsInShape(Vector2 local)
    {
        var (min, size) = Node.Rect.LocalBounds;
        var half = size / 2 + new Vector2(Padding);
        var radius = RadiusWithin(half.X * 2, half.Y * 2);
        // How far the point lies past the centre of the nearest corner's circle, zero along the
        // straight parts. For 100 x 60 with radius 20, a point (45, 25) from the middle gives (15,
        // 15): 450 is more than 400, so it is outside.
        var beyondCorner = Vector2.Max(Vector2.Abs(local - min - size / 2) - half + new Vector2(radius), Vector2.Zero);
        return beyondCorner.LengthSquared() <= radius * radius;
    }

    /// <summary>
    /// An infinite radius becomes half the shorter side. The inner Max matters when a negative
    /// Padding exceeds the size, as Clamp throws if its upper bound is below zero.
    /// </summary>
    private float RadiusWithin(float width, float height) => Math.Clamp(Radius, 0, Math.Max(0, Math.Min(width, height) / 2));
}

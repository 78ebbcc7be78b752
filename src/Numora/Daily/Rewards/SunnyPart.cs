/*
 * Paints the plate first and then, clipped to its face, a fan of pale wedges that spreads from a
 * single point.
 */
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Daily;

/// <summary>A raised plate with rays of light on its face.</summary>
/// <param name="Plate">What lies below the rays.</param>
/// <param name="Source">Where the rays come from, from the left edge.</param>
internal sealed record SunnyPart(RaisedPart Plate, float Source) : Part
{
    private const int Rays = 16;

    public override float Reach(SKSize size) => Plate.Reach(size);

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        Plate.Paint(canvas, bounds);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(70) };
        using var rays = new SKPathBuilder();
        // Halfway down the face, leaving out the foot. Rays as long as the plate is wide run past
        // its right edge, and the clip cuts them off.
        var (centre, reach) = (new SKPoint(bounds.Left + Source, bounds.Top + (bounds.Height - Plate.FootHeight) / 2), bounds.Width);
        for (var i = 0; i < Rays; i++)
        {
            rays.MoveTo(centre);
            rays.LineTo(PointAt(centre, reach, i));
            // Half a step further, so that wedge and gap are equally wide: 360 / 16 / 2 = 11.25
            // degrees.
            rays.LineTo(PointAt(centre, reach, i + 0.5f));
            rays.Close();
        }

        using var path = rays.Detach();
        canvas.Save();
        // The face is drawn in by 6, and its radius below by the same, which keeps the corners
        // parallel to the plate's.
        var face = new SKRect(bounds.Left + 6, bounds.Top + 6, bounds.Right - 6, bounds.Bottom - Plate.FootHeight - 6);
        using var shape = new SKRoundRect(face, Plate.Radius - 6);
        canvas.ClipRoundRect(shape, antialias: true);
        canvas.DrawPath(path, paint);
        canvas.Restore();
    }

    private static SKPoint PointAt(SKPoint centre, float reach, float ray)
    {
        // The sine comes first, hence y before x. Ray 4 is a quarter turn and points straight
        // down.
        var (y, x) = MathF.SinCos(ray / Rays * MathF.Tau);
        return new SKPoint(centre.X + reach * x, centre.Y + reach * y);
    }
}

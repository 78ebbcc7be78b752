/*
 * Joins wedges around the middle into one path and fills it with a single radial gradient, so the
 * rays share one fade.
 */
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>Rays of light from the middle, fading outwards.</summary>
internal sealed record RaysPart(SKColor Colour, int Count = 14) : Part
{
    private const float Share = 0.5f;

    public override float Detail => 0.5f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(bounds.MidX, bounds.MidY), bounds.Width / 2, [Colour, Colour.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader };
        using var builder = new SKPathBuilder();
        var step = 360f / Count;
        for (var i = 0; i < Count; i++)
        {
            builder.MoveTo(bounds.MidX, bounds.MidY);
            // Half a ray is taken off so that the first one is centred straight upwards: with 14
            // rays the step is about 25.7 degrees, and each covers 12.9.
            builder.ArcTo(bounds, i * step - 90 - step * Share / 2, step * Share, false);
            builder.Close();
        }
        using var rays = builder.Detach();
        canvas.DrawPath(rays, paint);
    }
}

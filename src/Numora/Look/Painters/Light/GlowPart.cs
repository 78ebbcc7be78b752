/*
 * Fills the oval of the bounds with a radial gradient whose radius is half their width, so the
 * fade meets the edge all round when the bounds are square.
 */
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A round glow that fades to nothing at its edge.</summary>
internal sealed record GlowPart(SKColor Colour) : Part
{
    public override float Detail => 0.25f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        // The middle stop scales the colour's own alpha, so faint colours stay faint: 150 gives
        // 67.
        var colours = new[] { Colour, Colour.WithAlpha((byte)(Colour.Alpha * 0.45f)), Colour.WithAlpha(0) };
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(bounds.MidX, bounds.MidY), bounds.Width / 2, colours, [0, 0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader };
        canvas.DrawOval(bounds, paint);
    }
}

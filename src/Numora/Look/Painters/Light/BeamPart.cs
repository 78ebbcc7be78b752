/*
 * Fills a trapezium with a vertical gradient, strongest at the narrow lower edge and clear at the
 * upper one.
 */
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>Light that rises from an opening: half as wide below as above, fading upwards.</summary>
internal sealed record BeamPart(SKColor Colour) : Part
{
    private const float Foot = 0.26f;

    public override float Detail => 0.5f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        using var builder = new SKPathBuilder();
        // Half of the lower edge: for bounds 100 wide it is 26, so the beam stands on 52 units,
        // from 24 to 76, and opens to the full 100 above.
        var half = bounds.Width * Foot;
        builder.AddPoly(
            [new(bounds.Left, bounds.Top), new(bounds.Right, bounds.Top), new(bounds.MidX + half, bounds.Bottom), new(bounds.MidX - half, bounds.Bottom)],
            true);
        using var beam = builder.Detach();
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, bounds.Bottom), new SKPoint(0, bounds.Top),
            [Colour.WithAlpha(230), Colour.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader };
        canvas.DrawPath(beam, paint);
    }
}

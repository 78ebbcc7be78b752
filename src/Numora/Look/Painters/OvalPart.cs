using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>The flat shadow on which things stand in a landscape.</summary>
internal sealed record OvalPart(SKColor Colour) : Part
{
    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Colour };
        canvas.DrawOval(bounds, paint);
    }
}

using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A line of dashes with round ends, from end to end.</summary>
internal sealed record DashPart(SKColor Colour) : Part
{
    private const float Dash = 24;
    private const float Gap = 14;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        for (var x = bounds.Left; x < bounds.Right; x += Dash + Gap)
            canvas.FillRound(new SKRect(x, bounds.Top, Math.Min(x + Dash, bounds.Right), bounds.Bottom), bounds.Height / 2, Colour);
    }
}

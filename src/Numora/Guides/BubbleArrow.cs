/*
 * Paints the tip of a speech bubble as a triangle whose thick outline in the same colour rounds
 * its corners.
 */
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Guides;

/// <summary>The tip of a speech bubble, pointing up.</summary>
internal sealed record BubbleArrow(SKColor Colour) : Part
{
    private const float Roundness = 16;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        // The outline reaches 8 beyond the triangle. Lowering the point by as much lets its round
        // end just touch the upper bound, while the base spreads 8 past its corners.
        const float inset = Roundness / 2;
        using var builder = new SKPathBuilder();
        builder.AddPoly([new(bounds.Left, bounds.Bottom), new(bounds.MidX, bounds.Top + inset), new(bounds.Right, bounds.Bottom)], true);
        using var tip = builder.Detach();
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Colour,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = Roundness,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(tip, paint);
    }
}

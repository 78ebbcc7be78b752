/*
 * Paints two concentric rings whose sizes and line widths all follow from the width of the bounds.
 */
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.BonusPuzzle.Blocks;

/// <summary>Two circles around one middle, the outer one fainter.</summary>
internal sealed record CirclesPart(SKColor Colour) : Part
{
    private const float Inner = 0.82f;
    private const float Width = 0.03f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        // The radius is drawn in to leave room for the line. At a width of 100 it is 48.5, and the
        // outer line of 1.5 ends at 49.25, inside 50.
        var (middle, radius) = (new SKPoint(bounds.MidX, bounds.MidY), bounds.Width / 2 * (1 - Width));
        using var inner = Shapes.Line(Colour, bounds.Width * Width);
        canvas.DrawCircle(middle, radius * Inner, inner);
        using var outer = Shapes.Line(Colour.WithAlpha(130), bounds.Width * Width / 2);
        canvas.DrawCircle(middle, radius, outer);
    }
}

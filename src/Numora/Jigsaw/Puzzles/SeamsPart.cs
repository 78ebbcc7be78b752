/*
 * Paints the seams as a dark line with a thinner light one beside it, which makes them look
 * engraved. The cell size comes from the width alone, so the bounds should be square.
 */
using Numora.Look;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Jigsaw.Puzzles;

/// <summary>The fine lines between the pieces of an uncovered picture.</summary>
internal sealed record SeamsPart(int Rows) : Part
{
    private const float LightShift = -1.5f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        using var seams = PieceOutline.Seams(Rows, bounds.Width / Rows);
        using var dark = Shapes.Line(Theme.Style.Colour.PlumDeep.WithAlpha(51), 3);
        using var light = Shapes.Line(SKColors.White.WithAlpha(71), 2);
        canvas.Translate(bounds.Left, bounds.Top);
        canvas.DrawPath(seams, dark);
        // Adds to the move above, so the light line lies 1.5 up and to the left.
        canvas.Translate(LightShift, LightShift);
        canvas.DrawPath(seams, light);
    }
}

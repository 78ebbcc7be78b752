/*
 * Paints from back to front inside a clip: the sky, the far hill, the near hill and last the sun,
 * whose faint white therefore also tints the hill where they overlap. PaintHill shapes both hills
 * from four heights. These are shares of the bounds, so the hills stretch with the box, while the
 * sun keeps its radius in canvas units.
 */
using Numora.Landscapes;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>The head of a box of facts: two hills and a pale sun in one colour, upper corners round.</summary>
internal sealed record HillsPart(PartColours Colours, float Radius) : Part
{
    private const float SunRadius = 46;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        // Reaches one radius below the bounds, so that its lower round corners fall outside the
        // first clip and the bottom edge stays straight.
        using var shape = new SKRoundRect(bounds with { Bottom = bounds.Bottom + Radius }, Radius);
        canvas.Save();
        canvas.ClipRect(bounds);
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
        canvas.FillRound(bounds, 0, new Tone(Colours.Face.Top.Mix(Colours.Light, 0.2), Colours.Face.Top));
        PaintHill(canvas, bounds, new Hill(0.74f, 0.56f, 0.72f, 0.44f), Colours.Face.Bottom);
        PaintHill(canvas, bounds, new Hill(0.94f, 0.82f, 0.88f, 0.69f), Colours.Face.Bottom.Mix(Colours.Foot, 0.35));
        canvas.FillDisc(new SKPoint(bounds.Left + bounds.Width * 0.8f, bounds.Top + bounds.Height * 0.44f), SunRadius, SKColors.White.WithAlpha(52));
        canvas.Restore();
    }

    private static void PaintHill(SKCanvas canvas, SKRect bounds, Hill hill, SKColor colour)
    {
        var (start, crest, dip, second) = hill;
        using var builder = new SKPathBuilder();
        builder.MoveTo(X(0), Y(start));
        // Crest and dip only pull the curve. It ends at their mean plus 0.06: for the far hill
        // (0.56 + 0.72) / 2 + 0.06 = 0.70.
        builder.CubicTo(X(0.12f), Y(crest - 0.06f), X(0.25f), Y(crest), X(0.36f), Y((crest + dip) / 2 + 0.06f));
        builder.CubicTo(X(0.55f), Y(dip + 0.06f), X(0.68f), Y(second + 0.02f), X(0.86f), Y(second));
        builder.CubicTo(X(0.93f), Y(second), X(0.97f), Y(second + 0.1f), X(1), Y(second + 0.16f));
        builder.LineTo(X(1), bounds.Bottom);
        builder.LineTo(X(0), bounds.Bottom);
        builder.Close();
        using var outline = builder.Detach();
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawPath(outline, paint);

        float X(float share) => bounds.Left + bounds.Width * share;
        float Y(float share) => bounds.Top + bounds.Height * share;
    }

    /// <summary>Heights from left to right, as shares of the head from its top.</summary>
    private readonly record struct Hill(float Start, float Crest, float Dip, float Second);
}

/*
 * Draws the rounded fills, edges, dashes and glows that the parts are built from, as extensions of
 * the canvas. Fills choose between a flat colour, a gradient and the copied strips of ToneStrips.
 * Edges share one stroke paint from Line and, unless dashed, one inset rule in DrawInset. Shadows
 * are glows moved down. Shaders, paints and filters made here hold native memory, so each method
 * disposes of what it creates, and callers dispose of what Line and Downwards return.
 */
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>Rounded shapes with the few kinds of fill, edge and shadow that the look is made of.</summary>
internal static class Shapes
{
    /// <summary>A blur fades out within three standard deviations.</summary>
    public const float BlurReach = 3;

    public static void FillRound(this SKCanvas canvas, SKRect rect, float radius, Tone tone)
    {
        // Strips need two different colours, a canvas that is neither turned nor mirrored, and
        // more than 2,000 device pixels: 100 by 30 at scale 1 qualifies, 40 by 40 does not.
        if (ToneStrips.IsWorthwhile(canvas, rect, tone))
        {
            ToneStrips.FillRound(canvas, rect, radius, tone);
            return;
        }

        using var shader = tone.Top == tone.Bottom ? null : Downwards(rect.Top, rect.Bottom, tone);
        // With a shader only the paint's alpha counts, so opaque black lets the gradient through
        // unweakened. Dithering is for gradients, as a flat colour has no bands to hide.
        using var paint = new SKPaint { IsAntialias = true, IsDither = shader != null, Color = shader == null ? tone.Top : SKColors.Black, Shader = shader };
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    public static void FillDisc(this SKCanvas canvas, SKPoint centre, float radius, Tone tone) =>
        canvas.FillRound(Around(centre, radius), radius, tone);

    /// <summary>A line along the inner side of the edge; <paramref name="inset"/> is the distance of its middle.</summary>
    public static void EdgeRound(
        this SKCanvas canvas, SKRect rect, float radius, SKColor colour, float width, float inset)
    {
        using var paint = Line(colour, width);
        canvas.DrawInset(rect, radius, inset, paint);
    }

    /// <summary>As <see cref="EdgeRound"/>, fading between two heights given as shares of the shape.</summary>
    public static void EdgeRoundFading(
        this SKCanvas canvas, SKRect rect, float radius, SKColor colour, float width, float inset, float solid, float gone)
    {
        // For a shape 100 high with its top at 10, shares of 0 and 0.4 fade the line from 10 to
        // 50. The end colour keeps its red, green and blue and loses only its alpha, and clamping
        // keeps everything below invisible.
        using var shader = Downwards(
            rect.Top + rect.Height * solid, rect.Top + rect.Height * gone, new Tone(colour, colour.WithAlpha(0)));
        using var paint = Line(colour, width);
        paint.Shader = shader;
        canvas.DrawInset(rect, radius, inset, paint);
    }

    /// <summary>A dashed line just inside the edge. Dashes and gaps are fitted, so that the last gap is as wide as the others.</summary>
    public static void EdgeRoundDashed(this SKCanvas canvas, SKRect rect, float radius, SKColor colour, float width, float dash, float gap)
    {
        using var path = new SKPathBuilder();
        // The line is centred on its path, so rectangle and corner both shrink by half the width
        // to keep its outer side on the edge.
        var corner = Math.Min(radius, rect.Height / 2) - width / 2;
        path.AddRoundRect(rect.Grown(-width / 2), corner, corner, SKPathDirection.Clockwise);
        using var outline = path.Detach();
        using var measure = new SKPathMeasure(outline);
        // Stretches dash and gap by one factor until a whole number of pairs fills the outline. A
        // length of 104 with dash 6 and gap 4 gives 10.4, rounded to 10 pairs, so the factor is
        // 1.04 and the lengths become 6.24 and 4.16. The round caps of Line then lengthen each
        // dash by half the width at both ends.
        var fit = measure.Length / MathF.Round(measure.Length / (dash + gap)) / (dash + gap);
        using var dashes = SKPathEffect.CreateDash([dash * fit, gap * fit], 0);
        using var paint = Line(colour, width);
        paint.PathEffect = dashes;
        canvas.DrawPath(outline, paint);
    }

    public static void DropShadow(this SKCanvas canvas, SKRect rect, float radius, Shadow shadow, SKColor colour)
    {
        // The rectangle is a struct passed by value, so the caller's own stays where it was.
        rect.Offset(0, shadow.Dy);
        canvas.GlowRound(rect, radius, colour, shadow.Blur, shadow.Opacity);
    }

    /// <summary>
    /// Opacity runs from 0 to 1 and replaces the alpha of the colour instead of multiplying it.
    /// </summary>
    public static void GlowRound(
        this SKCanvas canvas, SKRect rect, float radius, SKColor colour, float blur, float opacity)
    {
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = colour.WithAlpha((byte)MathF.Round(255 * opacity)),
            MaskFilter = filter,
        };
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    /// <summary>
    /// The caller owns the paint and may add a shader or path effect before drawing.
    /// </summary>
    public static SKPaint Line(SKColor colour, float width) => new()
    {
        IsAntialias = true,
        IsStroke = true,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
        Color = colour,
    };

    public static SKRect Around(SKPoint centre, float radius) =>
        new(centre.X - radius, centre.Y - radius, centre.X + radius, centre.Y + radius);

    /// <summary>
    /// A negative amount shrinks the rectangle, which is how lines are set inwards.
    /// </summary>
    public static SKRect Grown(this SKRect rect, float by) => SKRect.Inflate(rect, by, by);

    /// <summary>The rectangle without a strip along its lower edge.</summary>
    public static SKRect Above(this SKRect rect, float foot) => new(rect.Left, rect.Top, rect.Right, rect.Bottom - foot);

    public static SKShader Downwards(float from, float to, Tone tone) => SKShader.CreateLinearGradient(
        new SKPoint(0, from), new SKPoint(0, to), [tone.Top, tone.Bottom], SKShaderTileMode.Clamp);

    private static void DrawInset(this SKCanvas canvas, SKRect rect, float radius, float inset, SKPaint paint)
    {
        // Limits the radius to half the shorter side before taking off the inset, so the line
        // stays parallel to the edge. At 100 by 40 with radius 30 and inset 2 the corner is 20 - 2
        // = 18, half the inner height of 36. An inset beyond the radius gives square corners.
        var corner = Math.Max(0, Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2) - inset);
        canvas.DrawRoundRect(rect.Grown(-inset), corner, corner, paint);
    }
}

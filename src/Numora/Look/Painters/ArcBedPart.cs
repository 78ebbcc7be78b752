using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A bowed tray: a piece of a wide ring, its bow on top.</summary>
/// <param name="Radius">Of the ring's outer edge, whose highest point is the upper middle of the bounds.</param>
/// <param name="Thickness">From the outer edge to the inner one.</param>
/// <param name="Degrees">To each side.</param>
internal sealed record ArcBedPart(Colours Colours, Cast Shadow, float Radius, float Thickness, float Degrees) : Part
{
    private const float Corner = 40;
    private const float Foot = 12;
    private const float RimWidth = 4;

    public override float Reach(SKSize size) => Math.Max(Shadow.Reach, Foot + RimWidth);

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        using var core = MakeCore(new SKPoint(bounds.MidX, bounds.Top + Radius));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Shadow.Shape.Blur);
        Fill(canvas, core, Shadow.Colour.WithAlpha((byte)(255 * Shadow.Shape.Opacity)), 0, Shadow.Shape.Dy, blur);
        Fill(canvas, core, Colours.PlumDeep, RimWidth, Foot);
        Fill(canvas, core, Colours.PlumLight, RimWidth, 0);
        Fill(canvas, core, Colours.Plum, 0, 0);
    }

    /// <summary>Smaller than the bed by its corners' radius: a line as wide as that makes it whole, and round.</summary>
    private SKPath MakeCore(SKPoint middle)
    {
        var degrees = Degrees - float.RadiansToDegrees(Corner / Radius);
        using var builder = new SKPathBuilder();
        builder.ArcTo(Shapes.Around(middle, Radius - Corner), -90 - degrees, 2 * degrees, true);
        builder.ArcTo(Shapes.Around(middle, Radius - Thickness + Corner), -90 + degrees, -2 * degrees, false);
        builder.Close();
        return builder.Detach();
    }

    private static void Fill(SKCanvas canvas, SKPath core, SKColor colour, float grown, float lower, SKMaskFilter? blur = null)
    {
        using var paint = Shapes.Line(colour, 2 * (Corner + grown));
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.MaskFilter = blur;
        canvas.Translate(0, lower);
        canvas.DrawPath(core, paint);
        canvas.Translate(0, -lower);
    }
}

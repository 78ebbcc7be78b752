using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>Small signs that belong to a part itself; all others are pictures.</summary>
internal static class Glyphs
{
    /// <param name="width">From tip to tip.</param>
    public static void PaintTick(SKCanvas canvas, SKPoint middle, float width, SKColor colour, float line)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(middle.X - width * 0.5f, middle.Y + width * 0.02f);
        builder.LineTo(middle.X - width * 0.14f, middle.Y + width * 0.36f);
        builder.LineTo(middle.X + width * 0.5f, middle.Y - width * 0.36f);
        using var tick = builder.Detach();
        using var paint = Shapes.Line(colour, line);
        canvas.DrawPath(tick, paint);
    }
}

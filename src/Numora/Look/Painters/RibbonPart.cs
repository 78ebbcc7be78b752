using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A heading's plate with a folded tail on either side.</summary>
internal sealed record RibbonPart(RaisedPart Plate) : Part
{
    private const float TailOut = 84;
    private const float TailDrop = 34;
    private const float TailTint = 0.42f;
    private const float Fold = 54;

    /// <summary>Cut into its end.</summary>
    private const float Notch = 36;

    public override float Reach(SKSize size) => Math.Max(TailOut, Plate.Reach(size));

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        PaintTail(canvas, bounds, -1);
        PaintTail(canvas, bounds, 1);
        Plate.Paint(canvas, bounds);
    }

    private void PaintTail(SKCanvas canvas, SKRect bounds, int side)
    {
        var edge = side < 0 ? bounds.Left : bounds.Right;
        var (outer, inner) = (edge + side * TailOut, edge - side * Fold);
        var (top, bottom) = (bounds.Top + TailDrop, bounds.Bottom + TailDrop);
        Fill(canvas, Plate.Face.Mix(Plate.Foot, TailTint), new(inner, top), new(outer, top), new(outer - side * Notch, (top + bottom) / 2), new(outer, bottom), new(inner, bottom));
        Fill(canvas, Plate.Foot, new(edge, bounds.Bottom - 2), new(inner, bounds.Bottom - 2), new(inner, bottom));
    }

    private static void Fill(SKCanvas canvas, Tone tone, params SKPoint[] corners)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly(corners, true);
        using var path = outline.Detach();
        using var shader = Shapes.Downwards(path.Bounds.Top, path.Bounds.Bottom, tone);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(path, paint);
    }
}

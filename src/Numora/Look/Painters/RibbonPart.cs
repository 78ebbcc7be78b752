using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A heading's plate with a folded tail on either side.</summary>
internal sealed record RibbonPart(RaisedPart Plate) : Part
{
    private const float TailOut = 84;
    private const float TailDrop = 34;
    private const float TailTint = 0.42f;
    private const float Fold = 54;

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
        var tail = new SKRect(Math.Min(outer, inner), bounds.Top + TailDrop, Math.Max(outer, inner), bounds.Bottom + TailDrop);
        canvas.FillRound(tail, 6, Plate.Face.Mix(Plate.Foot, TailTint));

        using var fold = new SKPathBuilder();
        fold.AddPoly([new(edge, bounds.Bottom - 2), new(inner, bounds.Bottom - 2), new(inner, tail.Bottom)], true);
        using var path = fold.Detach();
        using var paint = new SKPaint { IsAntialias = true, Color = Plate.Foot };
        canvas.DrawPath(path, paint);
    }
}

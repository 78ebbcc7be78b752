/*
 * Paints a heading's plate with two notched tails that seem to pass behind it. Both tails go down
 * first, dropped below the plate's top, and the plate then covers their inner ends, so changing
 * that order would show the overlap. The tails take their colours from the plate's face and foot.
 */
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A heading's plate with a folded tail on either side.</summary>
internal sealed record RibbonPart(RaisedPart Plate) : Part
{
    private const float TailOut = 84;
    private const float TailDrop = 34;
    private const float TailTint = 0.42f;
    private const float Fold = 54;
    private const float Notch = 40;

    /// <summary>
    /// One reach serves all four sides, so the 84 units of the tail also leave room for its drop of
    /// 34.
    /// </summary>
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
        // With side -1 and a left edge at 100, the tail runs from 16 outside to 154 under the
        // plate, and its notch points to 56.
        var (outer, inner) = (edge + side * TailOut, edge - side * Fold);
        var (top, bottom) = (bounds.Top + TailDrop, bounds.Bottom + TailDrop);
        using var round = SKPathEffect.CreateCorner(6);
        using var cloth = new SKPaint { IsAntialias = true, Color = Plate.Face.Mix(Plate.Foot, TailTint).At(0.5f), PathEffect = round };
        Fill(canvas, cloth, new(outer, top), new(inner, top), new(inner, bottom), new(outer, bottom), new(outer - side * Notch, (top + bottom) / 2));
        using var shade = new SKPaint { IsAntialias = true, Color = Plate.Foot };
        // The triangle starts 2 units above the plate's lower edge, so that no gap shows between
        // them.
        Fill(canvas, shade, new(edge, bounds.Bottom - 2), new(inner, bounds.Bottom - 2), new(inner, bottom));
    }

    private static void Fill(SKCanvas canvas, SKPaint paint, params SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }
}

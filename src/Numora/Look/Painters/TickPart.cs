/*
 * Stacks a white disc, a smaller toned disc and a white tick, so the rim of the first shows as a
 * ring. Sizes follow the width alone; the ring lies outside the bounds and is therefore the reach.
 */
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A tick on a small disc: this one is done.</summary>
internal sealed record TickPart(Tone Disc, float Ring) : Part
{
    public override float Reach(SKSize size) => Ring;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var middle = new SKPoint(bounds.MidX, bounds.MidY);
        canvas.FillDisc(middle, bounds.Width / 2 + Ring, SKColors.White);
        canvas.FillDisc(middle, bounds.Width / 2, Disc);
        Glyphs.PaintTick(canvas, middle, bounds.Width * 0.5f, SKColors.White, bounds.Width * 0.11f);
    }
}

/*
 * Paints the start popup's landscape in fixed picture coordinates: the canvas is moved to the top
 * left of the bounds, and all outlines count from there without being scaled. Layers go from back
 * to front: sky, glow, rock with its ledges, sun, far sand, near sand. The rounded clip cuts off
 * whatever reaches past the edge, and the border comes last.
 */
using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Race.Popups;

/// <summary>The desert as a framed picture of 820 x 370: a low sun, tables of rock, and sand.</summary>
internal sealed record DesertPart(float Radius) : Part
{
    private static readonly Tone Sky = new(new(0xF4, 0xD0, 0xA8), new(0xFC, 0xDD, 0xAA));
    private static readonly SKColor Sun = new(0xFF, 0xF8, 0xDC);
    private static readonly SKColor Rock = new(0xF4, 0xC5, 0x90);
    private static readonly SKColor Ledge = new(0xF8, 0xD3, 0xA2);
    private static readonly Tone FarSand = new(new(0xF0, 0xC0, 0x80), new(0xE6, 0xB0, 0x70));
    private static readonly Tone NearSand = new(new(0xE1, 0xA7, 0x68), new(0xD2, 0x8E, 0x4F));
    private static readonly Border Frame = new(new(0xC7, 0x9A, 0x5B), 4);

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        using var shape = new SKRoundRect(bounds, Radius);
        canvas.Save();
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
        canvas.Save();
        canvas.Translate(bounds.Left, bounds.Top);
        // Radius 0 is enough here, since the clip already rounds the corners.
        canvas.FillRound(SKRect.Create(bounds.Width, bounds.Height), 0, Sky);
        canvas.GlowRound(Shapes.Around(new SKPoint(169, 152), 110), 110, new SKColor(0xFF, 0xE6, 0x9A), 26, 0.8f);
        // Rock reaches from -20 to 830, past both sides, so that the clip and not the outline ends
        // it at the edge.
        Fill(canvas, Rock, "M-20 10L28 10L44 130L110 260L-20 260Z");
        Fill(canvas, Rock, "M285 130L515 130L528 200L560 260L230 260L272 200Z");
        Fill(canvas, Rock, "M830 190L790 250L830 260Z");
        foreach (var (x, y, width) in new[] { (0f, 82f, 30f), (0f, 141f, 30f), (290f, 168f, 215f), (274f, 200f, 240f) })
            canvas.FillRound(SKRect.Create(x, y, width, 7), 3.5f, Ledge);
        canvas.FillDisc(new SKPoint(169, 152), 77, Sun);
        Fill(canvas, FarSand, "M0 266C150 272 330 252 470 242C620 234 730 246 820 252L820 370L0 370Z");
        Fill(canvas, NearSand, "M0 310C160 296 300 306 440 318C600 328 720 322 820 318L820 370L0 370Z");
        canvas.Restore();
        canvas.Restore();
        // Drawn after both Restore calls: the bounds are in the caller's coordinates again, and
        // the clip no longer cuts the line.
        canvas.EdgeRound(bounds, Radius, Frame.Colour, Frame.Width, Frame.Width / 2);
    }

    private static void Fill(SKCanvas canvas, Tone tone, string outline)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        // The gradient spans the bounds of this outline alone, not the whole picture.
        using var shader = Shapes.Downwards(path.Bounds.Top, path.Bounds.Bottom, tone);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        canvas.DrawPath(path, paint);
    }
}

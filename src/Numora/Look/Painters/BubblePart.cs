/*
 * Paints in three layers from the back: a radial gradient that fills the disc, the rim stroked
 * over its edge, then the highlights, all sized as shares of half the width of the bounds.
 */
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A soap bubble: clear in the middle, lilac towards its white rim, with a light in the upper left.</summary>
internal sealed record BubblePart(SKColor Tint) : Part
{
    private const float RimWidth = 0.0625f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var radius = bounds.Width / 2;
        var middle = new SKPoint(bounds.MidX, bounds.MidY);
        PaintInside(canvas, middle, radius);
        using var rim = Shapes.Line(SKColors.White, RimWidth * radius);
        // A stroke lies half to each side of its circle, so half its width is taken off: 0.96875
        // of the radius plus 0.03125 ends exactly at the edge.
        canvas.DrawCircle(middle, radius * (1 - RimWidth / 2), rim);
        PaintLights(canvas, middle, radius);
    }

    private void PaintInside(SKCanvas canvas, SKPoint middle, float radius)
    {
        SKColor[] colours = [SKColors.White.WithAlpha(40), new(0xA8, 0xE0, 0xE4, 150), Tint.WithAlpha(225), SKColors.White.WithAlpha(235)];
        using var shader = SKShader.CreateRadialGradient(middle, radius, colours, [0, 0.6f, 0.86f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader };
        canvas.DrawCircle(middle, radius, paint);
    }

    private static void PaintLights(SKCanvas canvas, SKPoint middle, float radius)
    {
        using var light = Shapes.Line(SKColors.White, radius * 0.12f);
        // Angles run clockwise from the right, so 205 to 245 degrees is the upper left.
        canvas.DrawArc(Shapes.Around(middle, radius * 0.74f), 205, 40, false, light);
        canvas.FillDisc(new SKPoint(middle.X + radius * 0.5f, middle.Y + radius * 0.49f), radius * 0.07f, SKColors.White.WithAlpha(225));
    }
}

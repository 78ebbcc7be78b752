using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Race.Lanes;

/// <summary>A stone for each level, and one for the start; those behind the runner are pale.</summary>
internal sealed record StonesPart(int Target, int Score) : Part
{
    private const float Flatness = 0.78f;
    private static readonly SKColor Behind = new(0xFF, 0xF3, 0xD0);
    private static readonly SKColor Ahead = new(0x9C, 0x5C, 0x2C);

    public override float Reach(SKSize size) => WidestIn(size.Height) / 2;

    /// <summary>The first and the last stone lie on the edges. Where there is room for it, they are as high as the way.</summary>
    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var step = bounds.Width / Target;
        var width = Math.Min(WidestIn(bounds.Height), step * 0.62f);
        for (var stone = 0; stone <= Target; stone++)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = stone <= Score ? Behind : Ahead };
            canvas.DrawOval(bounds.Left + stone * step, bounds.MidY, width / 2, width * Flatness / 2, paint);
        }
    }

    private static float WidestIn(float height) => height / Flatness;
}

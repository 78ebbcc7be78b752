using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>Rays with a glow and a bright heart in their middle, in one picture: each of them would cost a large part of a frame.</summary>
/// <param name="CoreShare">Reach of the heart, as a share of that of the rays.</param>
internal sealed record HaloPart(SKColor Colour, SKColor Core, float CoreShare) : Part
{
    private const float GlowShare = 0.52f;

    public override float Detail => 0.4f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        new RaysPart(Colour.WithAlpha(115)).Paint(canvas, bounds);
        Glow(Colour.WithAlpha(150), GlowShare);
        Glow(Core, CoreShare);

        void Glow(SKColor colour, float share)
        {
            var beside = (1 - share) / 2 * bounds.Width;
            new GlowPart(colour).Paint(canvas, SKRect.Inflate(bounds, -beside, -beside));
        }
    }
}

using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>What stands on the window's lower edge: upper corners round, a white line on top, its shadow cast upwards.</summary>
internal sealed record FooterPart(Tone Face, SKColor ShadowColour, float Radius = 40) : Part
{
    private const float Blur = 16;
    private const float Opacity = 0.35f;

    /// <summary>Beyond the window's edges, which seldom fall on whole pixels of the picture.</summary>
    private const float Overlap = 4;

    public override float Reach(SKSize size) => Blur * Shapes.BlurReach;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        bounds = new SKRect(bounds.Left - Overlap, bounds.Top, bounds.Right + Overlap, bounds.Bottom + Overlap);
        // The lower corners lie below the window's edge.
        var bar = bounds with { Bottom = bounds.Bottom + Radius };
        canvas.GlowRound(bar, Radius, ShadowColour, Blur, Opacity);
        canvas.Save();
        canvas.ClipRect(bounds);
        canvas.FillRound(bar, Radius, Face);
        canvas.EdgeRoundFading(bar, Radius, SKColors.White, 6, 3, 0, 0.4f);
        canvas.Restore();
    }
}

using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>What stands on the window's lower edge: upper corners round, a white line on top, its shadow cast upwards.</summary>
internal sealed record FooterPart(Tone Face, SKColor ShadowColour, float Radius = 40) : Part
{
    private const float Blur = 16;
    private const float Opacity = 0.35f;

    public override float Reach(SKSize size) => Blur * Shapes.BlurReach;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        // The lower corners lie below the window's edge.
        var bar = new SKRect(bounds.Left, bounds.Top, bounds.Right, bounds.Bottom + Radius);
        canvas.GlowRound(bar, Radius, ShadowColour, Blur, Opacity);
        canvas.Save();
        canvas.ClipRect(new SKRect(bounds.Left, bounds.Top, bounds.Right, bounds.Bottom));
        canvas.FillRound(bar, Radius, Face);
        canvas.EdgeRoundFading(bar, Radius, SKColors.White, 6, 3, 0, 0.4f);
        canvas.Restore();
    }
}

using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>The filled part of a progress bar, with a line of gloss along its upper side.</summary>
internal sealed record BarFillPart(Tone Face) : Part
{
    private const float GlossHeight = 0.16f;
    private static readonly SKColor Gloss = SKColors.White.WithAlpha(115);

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var (height, radius) = (bounds.Height, bounds.Height / 2);
        canvas.FillRound(bounds, radius, Face);
        var gloss = SKRect.Create(
            bounds.Left + height * 0.36f, bounds.Top + height * 0.17f, bounds.Width - height * 0.72f, height * GlossHeight);
        if (gloss.Width > gloss.Height)
            canvas.FillRound(gloss, gloss.Height / 2, Gloss);
    }
}

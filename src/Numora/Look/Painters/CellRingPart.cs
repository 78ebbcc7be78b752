using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A ring with a glow around a cell of the board, and what marks the cell inside it.</summary>
internal sealed record CellRingPart(CellStyle Style, SKColor Ring) : Part
{
    private const float RingWidth = 0.06f;
    private const float GlowBlur = 0.13f;
    private const float GlowOpacity = 0.8f;

    /// <summary>None lets the cell show.</summary>
    public Tone? Face { get; init; }

    /// <summary>As the ring when not given.</summary>
    public SKColor? Glow { get; init; }

    public override float Reach(SKSize size) => size.Width * (RingWidth + GlowBlur * Shapes.BlurReach);

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var cell = bounds.Width;
        var whole = bounds.Grown(-Style.Inset * cell);
        var radius = Style.Radius * cell;
        PaintGlow(canvas, whole, radius, cell);
        if (Face is { } face)
            canvas.FillRound(whole, radius, face);
        canvas.EdgeRound(whole, radius, Ring, RingWidth * cell, 0);
    }

    /// <summary>Around the cell only: what lies in it stays clear.</summary>
    private void PaintGlow(SKCanvas canvas, SKRect whole, float radius, float cell)
    {
        using var inside = new SKRoundRect(whole, radius, radius);
        canvas.Save();
        canvas.ClipRoundRect(inside, SKClipOperation.Difference, true);
        canvas.GlowRound(whole.Grown(RingWidth * cell / 2), radius, Glow ?? Ring, GlowBlur * cell, GlowOpacity);
        canvas.Restore();
    }
}

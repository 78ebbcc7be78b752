using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>
/// Anything that stands out and can be touched or read: shadow, foot, face and a line of light, in this order. The
/// content belongs in the middle of the face, half a foot above the middle of the part.
/// </summary>
internal sealed record RaisedPart(Tone Face, SKColor Foot, float FootHeight, float Radius) : Part
{
    /// <summary>Parts without a shadow lie on something that has one.</summary>
    public Cast? Shadow { get; init; }

    public Light? Light { get; init; }

    /// <summary>A glow all round, for what the pointer is over.</summary>
    public Glow? Glow { get; init; }

    /// <summary>A broad line on the edge of the face: selected days, finished rows.</summary>
    public Border? Border { get; init; }

    /// <summary>A line around the whole part: the tile in the player's hand.</summary>
    public Border? Ring { get; init; }

    public override float Reach(SKSize size) => Math.Max(Math.Max(Shadow?.Reach ?? 0, Glow?.Reach ?? 0), Ring?.Width ?? 0);

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        if (Shadow is { } shadow)
            canvas.DropShadow(bounds, Radius, shadow.Shape, shadow.Colour);
        if (Glow is { } glow)
            canvas.GlowRound(bounds, Radius, glow.Colour, glow.Blur, glow.Opacity);
        if (Ring is { } ring)
            canvas.FillRound(bounds.Grown(ring.Width), Radius + ring.Width, ring.Colour);
        if (FootHeight > 0)
            canvas.FillRound(bounds, Radius, Foot);
        var face = bounds.Above(FootHeight);
        canvas.FillRound(face, Radius, Face);
        if (Border is { } border)
            canvas.EdgeRound(face, Radius, border.Colour, border.Width, border.Width / 2);
        Light?.Paint(canvas, face, Radius);
    }
}

/// <summary>A shadow with its colour.</summary>
internal readonly record struct Cast(Shadow Shape, SKColor Colour)
{
    public float Reach => Shape.Dy + Shape.Blur * Shapes.BlurReach;
}

internal readonly record struct Glow(SKColor Colour, float Blur, float Opacity)
{
    public float Reach => Blur * Shapes.BlurReach;
}

internal readonly record struct Border(SKColor Colour, float Width);

/// <summary>The line of light inside a face: on its upper part only, or all round.</summary>
internal readonly record struct Light(SKColor Colour, float Width, float Inset, bool AllRound = false)
{
    private const float FadedOut = 0.4f;

    public void Paint(SKCanvas canvas, SKRect face, float radius)
    {
        if (AllRound)
            canvas.EdgeRound(face, radius, Colour, Width, Inset);
        else
            canvas.EdgeRoundFading(face, radius, Colour, Width, Inset, 0, FadedOut);
    }
}

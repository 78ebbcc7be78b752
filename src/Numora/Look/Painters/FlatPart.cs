using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>What lies flat: pills, chips, plates, rows, tracks and sockets.</summary>
/// <param name="Radius">Corners; a large value makes a pill.</param>
internal sealed record FlatPart(Tone Face, float Radius = FlatPart.Pill) : Part
{
    public const float Pill = 10_000;

    public Cast? Shadow { get; init; }

    public Border? Border { get; init; }

    /// <summary>Puts the border around the shape in place of inside it, as badges have it.</summary>
    public bool BorderOutside { get; init; }

    public override float Reach(SKSize size) => Math.Max(Shadow?.Reach ?? 0, BorderOutside ? Border?.Width ?? 0 : 0);

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var radius = Math.Min(Radius, Math.Min(bounds.Width, bounds.Height) / 2);
        if (Shadow is { } shadow)
            canvas.DropShadow(bounds, radius, shadow.Shape, shadow.Colour);
        if (Border is { } ring && BorderOutside)
            canvas.FillRound(bounds.Grown(ring.Width), radius + ring.Width, ring.Colour);
        canvas.FillRound(bounds, radius, Face);
        if (Border is { } edge && !BorderOutside)
            canvas.EdgeRound(bounds, radius, edge.Colour, edge.Width, edge.Width / 2);
    }
}

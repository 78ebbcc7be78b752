/*
 * Stretches the given picture over the node's bounds, whatever its proportions, and draws nothing
 * while there is none.
 */
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Shows a picture made at run time.</summary>
public sealed class RawImage : Graphic
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKPaint _paint = new();

    /// <summary>Owned by the caller.</summary>
    public SKImage? Texture { get; set => Set(ref field, value); }

    protected internal override void Draw(in DrawContext context)
    {
        if (Texture == null)
            return;

        // For an image just the paint's alpha counts, so the picture keeps its colours and Colour
        // does not tint it.
        _paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(context.Alpha * 255));
        context.Canvas.DrawImage(Texture, context.Bounds, Smooth, _paint);
    }

    protected override void OnDestroyed() => _paint.Dispose();
}

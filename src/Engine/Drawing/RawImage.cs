using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Shows a part of a picture made at run time, e.g. of a capture of the screen.</summary>
public sealed class RawImage : Graphic
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKPaint _paint = new();

    /// <summary>Owned by the caller.</summary>
    public SKImage? Texture { get; set => Set(ref field, value); }

    /// <summary>
    /// The part that shows in the node's rectangle, in shares of the picture from its upper left corner. Beside the canvas
    /// the picture goes on.
    /// </summary>
    public SKRect TextureArea { get; set => Set(ref field, value); } = new(0, 0, 1, 1);

    protected internal override void Draw(in DrawContext context)
    {
        if (Texture == null)
            return;

        _paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(context.Alpha * 255));
        context.Canvas.DrawImage(Texture, SourceOf(Texture, context), context.Bounds, Smooth, _paint);
    }

    protected override void OnDestroyed() => _paint.Dispose();

    private SKRect SourceOf(SKImage texture, in DrawContext context)
    {
        var (bounds, core) = (context.Bounds, context.Core);
        var scale = new SKSize(TextureArea.Width * texture.Width / core.Width, TextureArea.Height * texture.Height / core.Height);
        var corner = new SKPoint(
            (TextureArea.Left * texture.Width) + ((bounds.Left - core.Left) * scale.Width),
            (TextureArea.Top * texture.Height) + ((bounds.Top - core.Top) * scale.Height));
        return SKRect.Create(corner, new SKSize(bounds.Width * scale.Width, bounds.Height * scale.Height));
    }
}

using Engine.Drawing;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Light that is larger than the screen and stands still: shown from a small picture, which is there at once.</summary>
internal sealed class WideLight : Graphic
{
    private static readonly SKSamplingOptions Soft = new(SKFilterMode.Linear);

    private readonly SKPaint _paint = new();
    private SKImage? _picture;

    public WideLight() => CoversSides = true;

    public required Part Light { get; init; }

    protected override void Draw(in DrawContext context)
    {
        _picture ??= Paint(context.Core.Size);
        _paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * context.Alpha));
        context.Canvas.DrawImage(_picture, context.Core, Soft, _paint);
    }

    protected override void OnDestroyed()
    {
        _picture?.Dispose();
        _paint.Dispose();
    }

    private SKImage Paint(SKSize size)
    {
        var detail = Light.Detail;
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)(size.Width * detail), (int)(size.Height * detail), SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Scale(detail);
        Light.Paint(surface.Canvas, SKRect.Create(size));
        return surface.Snapshot();
    }
}

using Engine.Drawing;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Light that is larger than the screen, shown from a small picture.</summary>
internal sealed class WideLight : Graphic
{
    private const float TurnedDetail = 0.25f;
    private static readonly SKSamplingOptions Soft = new(SKFilterMode.Linear);

    private readonly SKPaint _paint = new();
    private SKImage? _picture;

    public WideLight() => CoversSides = true;

    public required Part Light { get; init; }

    /// <summary>The picture is stretched over the strips beside the canvas as well.</summary>
    public bool FillsSides { get; init; }

    protected override void Draw(in DrawContext context)
    {
        if (_picture == null && context.Canvas is SKNoDrawCanvas)
        {
            // Only looked through for what is missing: the light is painted beside the game, as all the rest is.
            Theme.Current.Lights.PaintAhead(Light, context.Core.Size);
            return;
        }

        _picture ??= Theme.Current.Lights.Find(Light, context.Core.Size);
        _paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * context.Alpha));
        var area = FillsSides ? context.Bounds : context.Core;
        if (context.Canvas is { Context: null, TotalMatrix.SkewX: not 0 })
            DrawTurned(context.Canvas, area);
        else
            context.Canvas.DrawImage(_picture, area, Soft, _paint);
    }

    protected override void OnDestroyed() => _paint.Dispose();

    /// <summary>Without a graphics card, turning costs five times as much as enlarging: it is done with fewer pixels.</summary>
    private void DrawTurned(SKCanvas canvas, SKRect area)
    {
        var (room, matrix) = (canvas.DeviceClipBounds, canvas.TotalMatrix);
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)MathF.Ceiling(room.Width * TurnedDetail), (int)MathF.Ceiling(room.Height * TurnedDetail), SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        if (surface == null)
            return;

        surface.Canvas.Scale(TurnedDetail);
        surface.Canvas.Translate(-room.Left, -room.Top);
        surface.Canvas.Concat(matrix);
        surface.Canvas.DrawImage(_picture, area, Soft);
        using var turned = surface.Snapshot();
        canvas.ResetMatrix();
        canvas.DrawImage(turned, SKRect.Create(room.Left, room.Top, turned.Width / TurnedDetail, turned.Height / TurnedDetail), Soft, _paint);
        canvas.SetMatrix(matrix);
    }
}

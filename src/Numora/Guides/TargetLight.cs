using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Numora.Look;
using SkiaSharp;

namespace Numora.Guides;

/// <summary>Darkens the whole window but for a soft light on the parent's middle.</summary>
internal sealed class TargetLight : Graphic
{
    /// <summary>Of the light around the target, until it begins to fade.</summary>
    private const float Margin = 86;

    private static readonly float[] Stops = [0.62f, 0.78f, 1];
    private static readonly byte[] Darkness = [0, 107, 184];

    private readonly SKPaint _dark = new();
    private Sprite? _light;

    public TargetLight() => (RaycastTarget, CoversSides) = (false, true);

    /// <summary>Wherever the target is, the layer reaches beyond every edge.</summary>
    protected override void OnLateUpdate()
    {
        Node.Rect.SizeDelta = 2 * GameHost.Require().Stage.Size;
        var size = 2 * (Node.Parent!.Rect.Size / 2 + new Vector2(Margin)) / Stops[0];
        if (size == _light?.Size)
            return;

        _light = Sprite.Painted("Light", size, Paint);
        Redraw();
    }

    /// <summary>Only the light is a picture: a gradient over the whole window would take several frames' time in each.</summary>
    protected override void Draw(in DrawContext context)
    {
        if (_light is not { Size: var size })
            return;

        var canvas = context.Canvas;
        var alpha = (byte)MathF.Round(255 * context.Alpha);
        var room = SKRect.Create(-size.X / 2, -size.Y / 2, size.X, size.Y);
        _light.Draw(canvas, room, SKColors.White.WithAlpha(alpha), context.PixelScale);
        var corner = canvas.TotalMatrix.MapPoint(room.Location);
        var pixels = size * context.PixelScale;
        canvas.Save();
        var matrix = canvas.TotalMatrix;
        canvas.ResetMatrix();
        canvas.ClipRect(SKRect.Create(MathF.Round(corner.X), MathF.Round(corner.Y), MathF.Round(pixels.X), MathF.Round(pixels.Y)), SKClipOperation.Difference);
        canvas.SetMatrix(matrix);
        _dark.Color = Theme.Style.Colour.PlumDeep.WithAlpha((byte)MathF.Round(Darkness[^1] * context.Alpha));
        canvas.DrawRect(context.Bounds, _dark);
        canvas.Restore();
    }

    protected override void OnDestroyed() => _dark.Dispose();

    private static void Paint(SKCanvas canvas, Vector2 size)
    {
        using var shader = SKShader.CreateRadialGradient(
            default, 1, [.. Darkness.Select(Theme.Style.Colour.PlumDeep.WithAlpha)], Stops, SKShaderTileMode.Clamp,
            SKMatrix.CreateScaleTranslation(size.X / 2, size.Y / 2, size.X / 2, size.Y / 2));
        using var paint = new SKPaint { IsDither = true, Shader = shader };
        canvas.DrawPaint(paint);
    }
}

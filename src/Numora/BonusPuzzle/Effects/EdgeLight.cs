using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Numora.BonusPuzzle.Effects;

/// <summary>Light that comes in from all four edges of the window.</summary>
internal sealed class EdgeLight : Graphic
{
    private static readonly Sprite Light = Sprite.Painted("EdgeLight", new Vector2(128, 4), static (canvas, size) =>
    {
        using var fading = SKShader.CreateLinearGradient(
            default,
            new SKPoint(size.X, 0),
            [White(0.64f), White(0.42f), White(0.22f), White(0.07f), White(0)],
            [0, 0.07f, 0.22f, 0.5f, 1],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fading };
        canvas.DrawPaint(paint);
    });

    private float _depth;

    public EdgeLight() => (CoversSides, RaycastTarget) = (true, false);

    /// <summary>How far the light reaches.</summary>
    public float Depth
    {
        get => _depth;
        set => Set(ref _depth, value);
    }

    protected override void Draw(in DrawContext context)
    {
        if (context.Alpha <= 0 || _depth <= 0)
            return;

        var (bounds, tint) = (context.Bounds, Colour.WithAlpha((byte)MathF.Round(255 * context.Alpha)));
        var (width, height) = (bounds.Width, bounds.Height);
        DrawFrom(context, new SKPoint(bounds.Left, bounds.Top), 0, height, tint);
        DrawFrom(context, new SKPoint(bounds.Right, bounds.Top), 90, width, tint);
        DrawFrom(context, new SKPoint(bounds.Right, bounds.Bottom), 180, height, tint);
        DrawFrom(context, new SKPoint(bounds.Left, bounds.Bottom), 270, width, tint);
    }

    private static SKColor White(float opacity) => SKColors.White.WithAlpha((byte)(255 * opacity));

    private void DrawFrom(in DrawContext context, SKPoint corner, float turn, float length, SKColor tint)
    {
        var canvas = context.Canvas;
        var depth = canvas.Save();
        canvas.Translate(corner.X, corner.Y);
        canvas.RotateDegrees(turn);
        Light.Draw(canvas, SKRect.Create(0, 0, _depth, length), tint, context.PixelScale);
        canvas.RestoreToCount(depth);
    }
}

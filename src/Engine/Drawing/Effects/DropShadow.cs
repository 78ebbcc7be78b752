/*
 * Draws a tinted, blurred copy of the picture, shifted by the offset, and then the picture itself
 * on top. The copy is painted on a smaller surface when the blur is wide, and stretched back when
 * drawn.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing.Effects;

public sealed class DropShadow : GraphicEffect
{
    /// <summary>In pixels. What is softer is painted with fewer of them: a blur costs more than everything else.</summary>
    private const float SharpestBlur = 3;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    public SKColor Colour { get; set => Set(ref field, value); } = SKColors.Black.WithAlpha(128);

    /// <summary>Right and down, in canvas units.</summary>
    public Vector2 Offset { get; set => Set(ref field, value); } = new(0, 6);

    /// <summary>Standard deviation of the blur in canvas units.</summary>
    public float Blur { get; set => Set(ref field, Math.Max(0, value)); } = 6;

    /// <summary>
    /// One number serves all four sides, so the larger shift counts, whatever its direction.
    /// </summary>
    public override float Reach => Math.Max(Math.Abs(Offset.X), Math.Abs(Offset.Y)) + Blur * 3;

    protected internal override void Apply(SKCanvas canvas, SKImage picture, float scale)
    {
        // A blur of 6 at scale 2 is 12 pixels, so the shadow is painted at about a quarter of the
        // size. The small addend keeps a blur of 0 from dividing by zero; detail is then 1.
        var detail = Math.Min(1, SharpestBlur / (Blur * scale + 0.001f));
        using var shadow = Paint(picture, Blur * scale, detail);
        canvas.DrawImage(
            shadow, SKRect.Create(Offset.X * scale, Offset.Y * scale, shadow.Width / detail, shadow.Height / detail), Smooth);
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
    }

    private SKImage Paint(SKImage picture, float blur, float detail)
    {
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)MathF.Ceiling(picture.Width * detail), (int)MathF.Ceiling(picture.Height * detail), SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using var tint = SKColorFilter.CreateBlendMode(Colour, SKBlendMode.SrcIn);
        // Given in full-size pixels, since the canvas scale below shrinks the blur along with the
        // picture: 12 becomes 3.
        using var soft = SKImageFilter.CreateBlur(blur, blur);
        using var paint = new SKPaint { ColorFilter = tint, ImageFilter = soft };
        surface.Canvas.Scale(detail);
        surface.Canvas.DrawImage(picture, 0, 0, Smooth, paint);
        return surface.Snapshot();
    }
}

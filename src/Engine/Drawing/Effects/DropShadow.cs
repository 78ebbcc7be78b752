using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing.Effects;

public sealed class DropShadow : GraphicEffect
{
    /// <summary>In pixels. What is softer is painted with fewer of them: a blur costs more than everything else.</summary>
    private const float SharpestBlur = 3;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private SKColor _colour = SKColors.Black.WithAlpha(128);
    private Vector2 _offset = new(0, 6);
    private float _blur = 6;

    public SKColor Colour
    {
        get => _colour;
        set => Set(ref _colour, value);
    }

    /// <summary>Right and down, in canvas units.</summary>
    public Vector2 Offset
    {
        get => _offset;
        set => Set(ref _offset, value);
    }

    /// <summary>Standard deviation of the blur in canvas units.</summary>
    public float Blur
    {
        get => _blur;
        set => Set(ref _blur, Math.Max(0, value));
    }

    public override float Reach => Math.Max(Math.Abs(_offset.X), Math.Abs(_offset.Y)) + _blur * 3;

    protected internal override void Apply(SKCanvas canvas, SKImage picture, float scale)
    {
        var detail = Math.Min(1, SharpestBlur / (_blur * scale + 0.001f));
        using var shadow = Paint(picture, _blur * scale, detail);
        canvas.DrawImage(
            shadow, SKRect.Create(_offset.X * scale, _offset.Y * scale, shadow.Width / detail, shadow.Height / detail), Smooth);
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
    }

    private SKImage Paint(SKImage picture, float blur, float detail)
    {
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)MathF.Ceiling(picture.Width * detail), (int)MathF.Ceiling(picture.Height * detail), SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using var tint = SKColorFilter.CreateBlendMode(_colour, SKBlendMode.SrcIn);
        using var soft = SKImageFilter.CreateBlur(blur, blur);
        using var paint = new SKPaint { ColorFilter = tint, ImageFilter = soft };
        surface.Canvas.Scale(detail);
        surface.Canvas.DrawImage(picture, 0, 0, Smooth, paint);
        return surface.Snapshot();
    }
}

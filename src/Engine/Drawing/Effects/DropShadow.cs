using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing.Effects;

/// <summary>A soft shadow below the graphic.</summary>
public sealed class DropShadow : GraphicEffect
{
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
        using var shadow = SKImageFilter.CreateDropShadow(_offset.X * scale, _offset.Y * scale, _blur * scale, _blur * scale, _colour);
        using var paint = new SKPaint { ImageFilter = shadow };
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
    }
}

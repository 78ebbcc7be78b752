using SkiaSharp;

namespace Engine.Drawing.Effects;

/// <summary>Makes the graphic unreadable while enabled.</summary>
public sealed class Blur : GraphicEffect
{
    private float _radius = 12;

    /// <summary>Standard deviation in canvas units.</summary>
    public float Radius
    {
        get => _radius;
        set => Set(ref _radius, Math.Max(0, value));
    }

    public override float Reach => _radius * 3;

    protected internal override void Apply(SKCanvas canvas, SKImage picture, float scale)
    {
        using var filter = SKImageFilter.CreateBlur(_radius * scale, _radius * scale);
        using var paint = new SKPaint { ImageFilter = filter };
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
    }
}

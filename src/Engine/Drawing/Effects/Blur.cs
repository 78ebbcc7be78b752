/*
 * Replaces the graphic's picture with a blurred copy, drawn through an image filter.
 */
using SkiaSharp;

namespace Engine.Drawing.Effects;

/// <summary>Makes the graphic unreadable while enabled.</summary>
public sealed class Blur : GraphicEffect
{
    /// <summary>Standard deviation in canvas units.</summary>
    public float Radius { get; set => Set(ref field, Math.Max(0, value)); } = 12;

    /// <summary>
    /// Beyond three standard deviations hardly anything of a blur is left to see.
    /// </summary>
    public override float Reach => Radius * 3;

    protected internal override void Apply(SKCanvas canvas, SKImage picture, float scale)
    {
        // Canvas units become pixels here, as the picture is already in pixels.
        using var filter = SKImageFilter.CreateBlur(Radius * scale, Radius * scale);
        using var paint = new SKPaint { ImageFilter = filter };
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
    }
}

/*
 * Builds the rim by drawing tinted copies of the picture in a circle around its place, then the
 * picture itself over them.
 */
using SkiaSharp;

namespace Engine.Drawing.Effects;

/// <summary>A rim of even width around the graphic's shape.</summary>
public sealed class Outline : GraphicEffect
{
    private const int Copies = 24;

    private SKColor _colour = SKColors.Black;
    private float _width = 4;

    public SKColor Colour
    {
        get => _colour;
        set => Set(ref _colour, value);
    }

    /// <summary>In canvas units.</summary>
    public float Width
    {
        get => _width;
        set => Set(ref _width, Math.Max(0, value));
    }

    /// <summary>
    /// The extra unit leaves room for the smoothed edges of the shifted copies.
    /// </summary>
    public override float Reach => _width + 1;

    protected internal override void Apply(SKCanvas canvas, SKImage picture, float scale)
    {
        // SrcIn takes the rim's colour but keeps the picture's opacity, so the copies have its
        // shape.
        using var filter = SKColorFilter.CreateBlendMode(_colour, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = filter };
        for (var i = 0; i < Copies; i++)
        {
            // 24 copies stand 15 degrees apart; the seventh, at 90 degrees, is shifted straight
            // down.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Copies);
            canvas.DrawImage(picture, cosine * _width * scale, sine * _width * scale, new SKSamplingOptions(SKFilterMode.Linear), paint);
        }

        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, null);
    }
}

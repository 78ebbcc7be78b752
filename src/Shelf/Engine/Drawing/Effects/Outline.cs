/*
 * Draws a rim by stamping the picture's silhouette 24 times in a circle, then the picture itself
 * on top. Width sets the circle's radius.
 */
using SkiaSharp;

namespace Engine.Drawing.Effects;

/// <summary>A rim of even width around the graphic's shape.</summary>
public sealed class Outline : GraphicEffect
{
    private const int Copies = 24;

    public SKColor Colour { get; set => Set(ref field, value); } = SKColors.Black;

    /// <summary>In canvas units.</summary>
    public float Width { get; set => Set(ref field, Math.Max(0, value)); } = 4;

    public override float Reach => Width + 1;

    protected override void Apply(SKCanvas canvas, SKImage picture, float scale)
    {
        // SrcIn keeps the picture's alpha but replaces its colours.
        using var filter = SKColorFilter.CreateBlendMode(Colour, SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = filter };
        for (var i = 0; i < Copies; i++)
        {
            // Steps of 15 degrees; at width 4 neighbouring copies lie about one unit apart.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Copies);
            canvas.DrawImage(picture, cosine * Width * scale, sine * Width * scale, new SKSamplingOptions(SKFilterMode.Linear), paint);
        }

        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, null);
    }
}

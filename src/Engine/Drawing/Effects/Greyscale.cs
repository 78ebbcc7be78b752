using SkiaSharp;

namespace Engine.Drawing.Effects;

/// <summary>Takes the colour away, as for something that is not ready.</summary>
public sealed class Greyscale : GraphicEffect
{
    private static readonly float[] Grey = [0.2126f, 0.7152f, 0.0722f];

    /// <summary>0 leaves the colours, 1 takes them all.</summary>
    public float Amount { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    protected internal override void Apply(SKCanvas canvas, SKImage picture, float scale)
    {
        var matrix = new float[20];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                matrix[row * 5 + column] = Amount * Grey[column] + (row == column ? 1 - Amount : 0);
        matrix[18] = 1;
        using var filter = SKColorFilter.CreateColorMatrix(matrix);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
    }
}

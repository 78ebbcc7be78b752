using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>The light behind something that flies: broad at its upper end, fading to nothing at the lower.</summary>
internal sealed record TailPart(SKColor Colour) : Part
{
    private const float Opacity = 0.75f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([new(bounds.Left, bounds.Top), new(bounds.Right, bounds.Top), new(bounds.MidX, bounds.Bottom)], true);
        using var cone = builder.Detach();
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, bounds.Top), new SKPoint(0, bounds.Bottom),
            [Colour.WithAlpha((byte)(255 * Opacity)), Colour.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader };
        canvas.DrawPath(cone, paint);
    }
}

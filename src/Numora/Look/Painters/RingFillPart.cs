using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A whole ring in the colours of progress, light on the left; what shows of it is up to its mask.</summary>
internal sealed record RingFillPart(Tone Colours, float Width) : Part
{
    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(bounds.Left, 0), new SKPoint(bounds.Right, 0), [Colours.Top, Colours.Bottom], SKShaderTileMode.Clamp);
        using var paint = Shapes.Line(SKColors.White, Width);
        paint.Shader = shader;
        canvas.DrawCircle(bounds.MidX, bounds.MidY, (bounds.Width - Width) / 2, paint);
    }
}

using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>The colour of the ground, which clears towards the middle of a list: rows fade where they slide under an edge.</summary>
/// <param name="Clearing">Height over which it clears; what is left is solid.</param>
/// <param name="IsUpper">It hangs from the upper edge.</param>
internal sealed record VeilPart(SKColor Ground, float Clearing, bool IsUpper) : Part
{
    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var (clear, solid) = IsUpper ? (bounds.Bottom, bounds.Bottom - Clearing) : (bounds.Top, bounds.Top + Clearing);
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, clear), new SKPoint(0, solid), [Ground.WithAlpha(0), Ground], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsDither = true, Shader = shader };
        canvas.DrawRect(bounds, paint);
    }
}

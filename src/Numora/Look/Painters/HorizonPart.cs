using Numora.Landscapes;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>The bare light of an hour over a land: what stands there until its landscape is painted.</summary>
/// <param name="Section">The heights that the landscape will show.</param>
internal sealed record HorizonPart(HourLight Hour, LandColours Land, Section Section) : Part
{
    private static readonly float[] Heights = [0, 0.2f, 0.4f, 0.53f, 0.75f, 1];

    public override float Detail => 0.25f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var ground = Land.Ground.Under(Hour.Light);
        SKColor[] colours = [.. Hour.Sky, ground.Mix(Hour.Fog, 0.3), Land.Deep.Under(Hour.Light).Mix(Hour.Shade, 0.3)];
        var scale = bounds.Height / Section.Height;
        var top = bounds.Top - Section.Top * scale;
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(0, top), new SKPoint(0, top + Scenery.Height * scale), colours, Heights, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsDither = true, Shader = shader };
        canvas.DrawRect(bounds, paint);
    }
}

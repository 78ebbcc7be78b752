using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>A round glow that fades to nothing at its edge.</summary>
internal sealed record GlowPart(SKColor Colour) : Part
{
    public override float Detail => 0.25f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var colours = new[] { Colour, Colour.WithAlpha((byte)(Colour.Alpha * 0.45f)), Colour.WithAlpha(0) };
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(bounds.MidX, bounds.MidY), bounds.Width / 2, colours, [0, 0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader };
        canvas.DrawOval(bounds, paint);
    }
}

/// <summary>Rays of light from the middle, fading outwards.</summary>
internal sealed record RaysPart(SKColor Colour, int Count = 14) : Part
{
    private const float Share = 0.5f;

    public override float Detail => 0.5f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(bounds.MidX, bounds.MidY), bounds.Width / 2, [Colour, Colour.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader };
        using var builder = new SKPathBuilder();
        var step = 360f / Count;
        for (var i = 0; i < Count; i++)
        {
            builder.MoveTo(bounds.MidX, bounds.MidY);
            builder.ArcTo(bounds, i * step - 90 - step * Share / 2, step * Share, false);
            builder.Close();
        }
        using var rays = builder.Detach();
        canvas.DrawPath(rays, paint);
    }
}

/// <summary>Rays with a glow and a bright heart in their middle, in one picture: each of them would cost a large part of a frame.</summary>
/// <param name="CoreShare">Reach of the heart, as a share of that of the rays.</param>
internal sealed record HaloPart(SKColor Colour, SKColor Core, float CoreShare) : Part
{
    private const float GlowShare = 0.52f;

    public override float Detail => 0.4f;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        new RaysPart(Colour.WithAlpha(115)).Paint(canvas, bounds);
        Glow(Colour.WithAlpha(150), GlowShare);
        Glow(Core, CoreShare);

        void Glow(SKColor colour, float share)
        {
            var beside = (1 - share) / 2 * bounds.Width;
            new GlowPart(colour).Paint(canvas, SKRect.Inflate(bounds, -beside, -beside));
        }
    }
}

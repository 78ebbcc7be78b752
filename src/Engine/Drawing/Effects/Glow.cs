using SkiaSharp;

namespace Engine.Drawing.Effects;

/// <summary>
/// Light around the graphic's shape. It fades from the edge to <see cref="MaxDistance"/>; every value can be animated.
/// </summary>
public sealed class Glow : GraphicEffect
{
    private static readonly byte[] Same = [.. Enumerable.Range(0, 256).Select(value => (byte)value)];

    public SKColor Colour { get; set => Set(ref field, value); } = SKColors.White;

    /// <summary>Opacity at the edge of the shape, 0 to 1.</summary>
    public float Strength { get; set => Set(ref field, value); } = 1;

    /// <summary>How fast the light decays with the distance; 1 is slow, 16 a thin rim.</summary>
    public float FalloffEnergy { get; set => Set(ref field, value); } = 4;

    /// <summary>Bends the decay: higher values keep the outer part dark.</summary>
    public float FalloffPower { get; set => Set(ref field, value); } = 1;

    /// <summary>Share of the distance that stays fully lit.</summary>
    public float FalloffOffset { get; set => Set(ref field, value); }

    /// <summary>Reach of the light in canvas units.</summary>
    public float MaxDistance { get; set => Set(ref field, Math.Max(0, value)); } = 24;

    /// <summary>Softens the light further, in canvas units.</summary>
    public float Blur { get; set => Set(ref field, Math.Max(0, value)); }

    /// <summary>Opacity of the graphic itself.</summary>
    public float SourceAlpha { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>0 lays the light over what is behind, 1 adds it, so that overlapping light grows brighter.</summary>
    public float Additive { get; set => Set(ref field, Math.Clamp(value, 0, 1)); }

    /// <summary>Breaks the light up into flecks; 0 leaves it even.</summary>
    public float NoiseScale { get; set => Set(ref field, Math.Max(0, value)); }

    public override float Reach => MaxDistance + Blur * 3;

    protected internal override void Apply(SKCanvas canvas, SKImage picture, float scale)
    {
        DrawLight(canvas, picture, scale, SKBlendMode.SrcOver, 1);
        if (Additive > 0)
            DrawLight(canvas, picture, scale, SKBlendMode.Plus, Additive);
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(ToByte(SourceAlpha)) };
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
    }

    private void DrawLight(SKCanvas canvas, SKImage picture, float scale, SKBlendMode mode, float share)
    {
        using var colour = SKColorFilter.CreateBlendMode(Colour.WithAlpha(255), SKBlendMode.SrcIn);
        using var falloff = SKColorFilter.CreateTable(FalloffTable(share * Colour.Alpha / 255f), Same, Same, Same);
        using var both = SKColorFilter.CreateCompose(colour, falloff);
        using var spread = SKImageFilter.CreateBlur(MaxDistance * scale / 3, MaxDistance * scale / 3);
        using var lit = SKImageFilter.CreateColorFilter(both, spread);
        using var soft = Blur > 0 ? SKImageFilter.CreateBlur(Blur * scale, Blur * scale, lit) : null;
        using var paint = new SKPaint { ImageFilter = soft ?? lit, BlendMode = mode };
        if (NoiseScale <= 0)
        {
            canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
            return;
        }

        canvas.SaveLayer();
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
        CutFlecks(canvas, scale);
        canvas.Restore();
    }

    private void CutFlecks(SKCanvas canvas, float scale)
    {
        var frequency = NoiseScale / (Math.Max(1, MaxDistance) * scale);
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(frequency, frequency, 2, 0);
        using var paint = new SKPaint { Shader = noise, BlendMode = SKBlendMode.DstIn };
        canvas.DrawPaint(paint);
    }

    /// <summary>
    /// Blurring turns the distance from the shape into opacity, one half at its edge and none at the full distance; the
    /// table turns that into light.
    /// </summary>
    private byte[] FalloffTable(float strength)
    {
        var table = new byte[256];
        for (var i = 1; i < 256; i++)
        {
            var distance = Math.Clamp(1 - i / 127.5f, 0, 1);
            var beyond = Math.Max(0, distance - FalloffOffset);
            var light = MathF.Exp(-FalloffEnergy * MathF.Pow(beyond, 1 / Math.Max(0.01f, FalloffPower)) / 2) * (1 - distance * distance);
            table[i] = ToByte(light * Strength * strength);
        }

        return table;
    }

    private static byte ToByte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}

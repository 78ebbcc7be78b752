using SkiaSharp;

namespace Engine.Drawing.Effects;

/// <summary>
/// Light around the graphic's shape. It fades from the edge to <see cref="MaxDistance"/>; every value can be animated.
/// </summary>
public sealed class Glow : GraphicEffect
{
    private static readonly byte[] Same = [.. Enumerable.Range(0, 256).Select(value => (byte)value)];

    private SKColor _colour = SKColors.White;
    private float _strength = 1;
    private float _falloffEnergy = 4;
    private float _falloffPower = 1;
    private float _falloffOffset;
    private float _maxDistance = 24;
    private float _blur;
    private float _sourceAlpha = 1;
    private float _additive;
    private float _noiseScale;

    public SKColor Colour
    {
        get => _colour;
        set => Set(ref _colour, value);
    }

    /// <summary>Opacity at the edge of the shape, 0 to 1.</summary>
    public float Strength
    {
        get => _strength;
        set => Set(ref _strength, value);
    }

    /// <summary>How fast the light decays with the distance; 1 is slow, 16 a thin rim.</summary>
    public float FalloffEnergy
    {
        get => _falloffEnergy;
        set => Set(ref _falloffEnergy, value);
    }

    /// <summary>Bends the decay: higher values keep the outer part dark.</summary>
    public float FalloffPower
    {
        get => _falloffPower;
        set => Set(ref _falloffPower, value);
    }

    /// <summary>Share of the distance that stays fully lit.</summary>
    public float FalloffOffset
    {
        get => _falloffOffset;
        set => Set(ref _falloffOffset, value);
    }

    /// <summary>Reach of the light in canvas units.</summary>
    public float MaxDistance
    {
        get => _maxDistance;
        set => Set(ref _maxDistance, Math.Max(0, value));
    }

    /// <summary>Softens the light further, in canvas units.</summary>
    public float Blur
    {
        get => _blur;
        set => Set(ref _blur, Math.Max(0, value));
    }

    /// <summary>Opacity of the graphic itself.</summary>
    public float SourceAlpha
    {
        get => _sourceAlpha;
        set => Set(ref _sourceAlpha, Math.Clamp(value, 0, 1));
    }

    /// <summary>0 lays the light over what is behind, 1 adds it, so that overlapping light grows brighter.</summary>
    public float Additive
    {
        get => _additive;
        set => Set(ref _additive, Math.Clamp(value, 0, 1));
    }

    /// <summary>Breaks the light up into flecks; 0 leaves it even.</summary>
    public float NoiseScale
    {
        get => _noiseScale;
        set => Set(ref _noiseScale, Math.Max(0, value));
    }

    public override float Reach => _maxDistance + _blur * 3;

    protected internal override void Apply(SKCanvas canvas, SKImage picture, float scale)
    {
        DrawLight(canvas, picture, scale, SKBlendMode.SrcOver, 1);
        if (_additive > 0)
            DrawLight(canvas, picture, scale, SKBlendMode.Plus, _additive);
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(ToByte(_sourceAlpha)) };
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
    }

    private void DrawLight(SKCanvas canvas, SKImage picture, float scale, SKBlendMode mode, float share)
    {
        using var colour = SKColorFilter.CreateBlendMode(_colour.WithAlpha(255), SKBlendMode.SrcIn);
        using var falloff = SKColorFilter.CreateTable(FalloffTable(share * _colour.Alpha / 255f), Same, Same, Same);
        using var both = SKColorFilter.CreateCompose(colour, falloff);
        using var spread = SKImageFilter.CreateBlur(_maxDistance * scale / 3, _maxDistance * scale / 3);
        using var lit = SKImageFilter.CreateColorFilter(both, spread);
        using var soft = _blur > 0 ? SKImageFilter.CreateBlur(_blur * scale, _blur * scale, lit) : null;
        using var paint = new SKPaint { ImageFilter = soft ?? lit, BlendMode = mode };
        if (_noiseScale <= 0)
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
        var frequency = _noiseScale / (Math.Max(1, _maxDistance) * scale);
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
            var beyond = Math.Max(0, distance - _falloffOffset);
            var light = MathF.Exp(-_falloffEnergy * MathF.Pow(beyond, 1 / Math.Max(0.01f, _falloffPower)) / 2) * (1 - distance * distance);
            table[i] = ToByte(light * _strength * strength);
        }

        return table;
    }

    private static byte ToByte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}

/*
 * Draws two overlapping waves whose surface follows the fill amount of an image. Each update
 * compares that amount with the stored level; a difference moves the water there at once through
 * Rise and starts a tween that swings the waves sideways until they rest. Draw places one shared
 * wave path twice, shifted by the current swing.
 */
using Engine.Drawing;
using Engine.Motion;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Water that stands as high as an image is filled; it swings out when the level has changed.</summary>
internal sealed class WaterView : Graphic
{
    private const float WaveLength = 190;
    private const float WaveHeight = 7;
    private const float SwingSeconds = 1;
    private const float SwingWidth = 46;
    private const float BackWaveLift = 20;
    private const byte BackWaveAlpha = 140;

    /// <summary>
    /// Shared by all views, so a view that is destroyed disposes its own paints but leaves this
    /// path alone.
    /// </summary>
    private static readonly SKPath Wave = BuildWave();

    private readonly SKPaint _front = new() { IsAntialias = true };
    private readonly SKPaint _back = new() { IsAntialias = true };
    private Movement? _swinging;
    private float _level;
    private float _swing;

    public required Image Fill { get; init; }

    public required Tone Water { get; init; }

    /// <summary>
    /// Takes over the present level without a swing; only later changes set the water moving.
    /// </summary>
    protected override void OnEnabled() => Rise(Fill.FillAmount);

    protected override void OnUpdate()
    {
        if (_level == Fill.FillAmount)
            return;

        Rise(Fill.FillAmount);
        // Two running movements would both write the swing, so the older one ends first.
        _swinging?.Stop();
        _swinging = Tween.Run(this, SwingSeconds, Swing, Ease.Linear);
    }

    protected override void OnDestroyed()
    {
        _front.Shader?.Dispose();
        _front.Dispose();
        _back.Dispose();
    }

    protected override void Draw(in DrawContext context)
    {
        if (_level <= 0)
            return;

        _back.Color = Water.Top.WithAlpha((byte)(BackWaveAlpha * context.Alpha));
        _front.Color = SKColors.White.WithAlpha((byte)(255 * context.Alpha));
        // The back wave lies half a wave length aside and swings the opposite way, so its crests
        // stand over the front wave's troughs.
        DrawWave(context, BackWaveLift, WaveLength / 2 - _swing, _back);
        DrawWave(context, 0, _swing, _front);
    }

    private void DrawWave(in DrawContext context, float lift, float shift, SKPaint paint)
    {
        // Canvas y grows downwards: with a height of 200 and a level of 0.25 the front surface
        // lies 50 above the bottom, the back one 70.
        var surface = context.Bounds.Bottom - context.Bounds.Height * _level - lift;
        context.Canvas.Save();
        context.Canvas.Translate(context.Bounds.Left + shift, surface);
        context.Canvas.DrawPath(Wave, paint);
        context.Canvas.Restore();
    }

    private void Rise(float level)
    {
        _level = level;
        _front.Shader?.Dispose();
        // The gradient starts at the path's own zero, the surface, because DrawWave moves the
        // canvas there. At least 1 in length keeps its two points apart when the level is 0.
        _front.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(0, Math.Max(1, Node.Rect.Height * level)), [Water.Top, Water.Bottom], SKShaderTileMode.Clamp);
        Redraw();
    }

    private void Swing(float time)
    {
        // Two full swings that die down: at time 0.125 the shift is 46 * 0.875 = 40.25, at time 1
        // it is 0.
        _swing = SwingWidth * (1 - time) * MathF.Sin(time * 4 * MathF.PI);
        Redraw();
    }

    /// <summary>Wide and deep enough for the largest basin and every swing.</summary>
    private static SKPath BuildWave()
    {
        // The left margin must exceed the largest shift to the right, which stays below 95 + 46 =
        // 141.
        const float side = 200, width = 1000, depth = 1000, step = 10;
        using var builder = new SKPathBuilder();
        builder.MoveTo(-side, depth);
        for (var x = -side; x <= width; x += step)
            builder.LineTo(x, WaveHeight * MathF.Sin(x / WaveLength * 2 * MathF.PI));
        builder.LineTo(width, depth);
        builder.Close();
        return builder.Detach();
    }
}

/*
 * Draws two rings that grow and fade once for each call of PlayParticleSystem. A linear tween
 * moves _share from 0 to 1, and Show stores it and asks for a redraw. Draw derives radius and
 * opacity from it.
 */
using Engine.Drawing;
using Engine.Motion;
using Numora.Look;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Tutorial;

/// <summary>Circles that spread from where the hand presses.</summary>
internal sealed class FtueHand : Graphic
{
    private const float Start = 70;
    private const float Seconds = 0.7f;
    private static readonly (float Reach, float Width, float Opacity)[] Circles = [(112, 8, 0.9f), (146, 6, 0.5f)];

    private readonly SKPaint _line = Shapes.Line(SKColors.White, 1);
    /// <summary>
    /// Starts at the end value, so nothing is drawn before the first press.
    /// </summary>
    private float _share = 1;

    public FtueHand() => RaycastTarget = false;

    /// <summary>
    /// Relies on the last ring being the widest: 146 + 6 = 152 covers its outer edge at 149.
    /// </summary>
    public override float Overhang => Circles[^1].Reach + Circles[^1].Width;

    public void PlayParticleSystem()
    {
        // A new press restarts the rings instead of running against the earlier tween.
        Tween.StopAll(this);
        Tween.Run(this, Seconds, Show, Ease.Linear);
    }

    protected override void Draw(in DrawContext context)
    {
        if (_share >= 1)
            return;

        var middle = new SKPoint(context.Bounds.MidX, context.Bounds.MidY);
        var spread = Theme.Style.Motion.Ease.Out.At(_share);
        foreach (var (reach, width, opacity) in Circles)
        {
            _line.Color = Theme.Style.Colour.Honey.WithAlpha((byte)(255 * context.Alpha * opacity * (1 - _share)));
            _line.StrokeWidth = width;
            context.Canvas.DrawCircle(middle, float.Lerp(Start, reach, spread), _line);
        }
    }

    protected override void OnDestroyed() => _line.Dispose();

    private void Show(float share)
    {
        _share = share;
        Redraw();
    }
}

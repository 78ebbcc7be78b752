/*
 * Sets up a particle emitter above the parent's upper edge that throws a first burst of paper and
 * goes on adding pieces for the given time.
 */
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Scene;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Coloured paper that sails down over a result.</summary>
internal static class Confetti
{
    private const float Above = 60;

    /// <param name="seconds">Of new pieces; the last ones sail on.</param>
    public static ParticleEmitter Make(Node parent, float seconds = 2.5f)
    {
        var node = new Node("Confetti", parent);
        // The emitter starts 60 above the edge, so that pieces come into view already moving
        // rather than appearing inside the parent.
        node.Rect.Top(0, -Above, 0, 0);
        var colour = Theme.Style.Colour;
        // Pieces outlive the emission by up to 4.6, so with the default of 2.5 the last can remain
        // until about 7.1; a parent removed earlier cuts them off.
        return node.Add(new ParticleEmitter
        {
            Sprite = Sprite.Painted("paper", new(34, 20), (canvas, size) =>
            {
                // Painted white, so that the hue comes from Colours below.
                using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
                canvas.DrawRoundRect(new SKRect(0, 0, size.X, size.Y), 5, 5, paint);
            }),
            Duration = seconds,
            Rate = 26,
            Burst = 14,
            Life = new ValueRange(3.2f, 4.6f),
            Speed = new ValueRange(180, 420),
            Size = new ValueRange(20, 36),
            Spin = new ValueRange(-200, 200),
            Direction = 270,
            Spread = 40,
            Gravity = 90,
            ShapeSize = new(1500, 0),
            Colours = [colour.Coral, colour.HoneyLight, colour.Porcelain, colour.Sky, colour.JadeLight, colour.LilacLight],
        });
    }
}

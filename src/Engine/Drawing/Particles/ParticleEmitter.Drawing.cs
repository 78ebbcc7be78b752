/*
 * Draws the living particles as discs or turned sprites and tells how far they reach. Both
 * Overhang and Draw go through LocalPlace, so particles that stay on the stage are brought into
 * the node's space each time. Positions have y up and the canvas has y down, hence the negated y
 * and turn.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing.Particles;

public sealed partial class ParticleEmitter
{
    private static readonly SKPaint Disc = new() { IsAntialias = true };

    public override float Overhang
    {
        get
        {
            var reach = 0f;
            foreach (var particle in _particles)
            {
                var place = Vector2.Abs(LocalPlace(particle));
                // The whole size covers a square at any turn, whose corners lie 0.71 of it from
                // the middle. A particle of 16 at (30, -80) gives 96.
                reach = Math.Max(reach, Math.Max(place.X, place.Y) + particle.Size);
            }

            return reach;
        }
    }

    protected internal override void Draw(in DrawContext context)
    {
        foreach (var particle in _particles)
        {
            var size = particle.Size * (SizeOverLife?.Invoke(particle.Share) ?? 1);
            // Runs from 0 to 255, as the particle's own alpha does. AlphaOverLife may return more
            // than 1, so the cast below needs its limit.
            var alpha = (AlphaOverLife ?? FadeInAndOut)(particle.Share) * context.Alpha * particle.Colour.Alpha;
            if (size > 0 && alpha >= 0.5f)
                Draw(context, particle, size, particle.Colour.WithAlpha((byte)Math.Min(255, alpha)));
        }
    }

    private void Draw(in DrawContext context, in Particle particle, float size, SKColor colour)
    {
        var place = LocalPlace(particle);
        if (Sprite == null)
        {
            Disc.Color = colour;
            context.Canvas.DrawCircle(place.X, -place.Y, size / 2, Disc);
            return;
        }

        // One kept picture, of the largest size, serves them all.
        var depth = context.Canvas.Save();
        context.Canvas.Translate(place.X, -place.Y);
        context.Canvas.RotateDegrees(-particle.Turn);
        // With sizes from 8 to 16, a particle of 12 is the 16-unit picture scaled by 0.75.
        context.Canvas.Scale(size / Size.Max);
        Sprite.Draw(context.Canvas, SKRect.Create(-Size.Max / 2, -Size.Max / 2, Size.Max, Size.Max), colour, context.PixelScale);
        context.Canvas.RestoreToCount(depth);
    }

    private Vector2 LocalPlace(in Particle particle) =>
        LocalSpace || !Node.Rect.TryWorldToLocal(particle.Position, out var local) ? particle.Position : local;

    /// <summary>
    /// Rises over the first tenth and falls over the last four: 0.05 gives 0.5, 0.1 to 0.6 give 1,
    /// and 0.8 gives 0.5.
    /// </summary>
    private static float FadeInAndOut(float share) => Math.Clamp(Math.Min(share / 0.1f, (1 - share) / 0.4f), 0, 1);
}

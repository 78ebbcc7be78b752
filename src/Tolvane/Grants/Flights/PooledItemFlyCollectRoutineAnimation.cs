/*
 * Sends pooled pictures from a point to a rect that may move. The public Animate starts FlyAll,
 * which launches the pictures at intervals and gives each its own FlyOne routine: a burst
 * outwards, then the move to the target. What belongs to one run is kept in its Flight, so runs
 * can overlap while they share the pool. OnCreated must have run first, as it makes that pool. The
 * picture launched last ends the flight and sends all its pictures back.
 */
using System.Collections;
using System.Numerics;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Tolvane.Containers;

namespace Tolvane.Grants.Flights;

/// <summary>
/// Pictures burst out of a point and fly one after the other to a target that may move. They are kept for the next
/// flight; flights may overlap.
/// </summary>
public sealed class PooledItemFlyCollectRoutineAnimation : ItemFlyCollectAnimation
{
    private const int MadeAhead = 10;
    private const float FirstDelay = 0.5f;
    private const float Interval = 0.08f;
    private const float BurstTime = 0.2f;
    private const float BurstRadius = 100;
    private const float MoveTime = 0.75f;
    private const float FadeOutTime = 0.05f;
    private const float MostTurn = 60;

    private ComponentObjectPool<ParticleForCollectAnimation>? _particlePool;

    private static float FrameTime => GameHost.Require().Clock.Delta;

    /// <param name="startX">Place on the stage.</param>
    /// <param name="startY">Place on the stage.</param>
    /// <param name="endPoint">Followed while it moves.</param>
    /// <param name="onStarReached">For each picture that arrives.</param>
    /// <param name="onComplete">After the last one.</param>
    /// <param name="speedMultiplier">Stretches all times but the fade.</param>
    /// <param name="initialDelay">Seconds before the first picture.</param>
    public void Animate(
        float startX, float startY, Rect2D endPoint, Action? onStarReached, Action? onComplete,
        float speedMultiplier = 1, float initialDelay = FirstDelay) =>
        StartRoutine(FlyAll(new Flight(new Vector3(startX, startY, 0), endPoint, onStarReached, onComplete, speedMultiplier), initialDelay));

    protected override void OnCreated()
    {
        base.OnCreated();
        _particlePool = new ComponentObjectPool<ParticleForCollectAnimation>(Particle);
        _particlePool.GrowPool(MadeAhead);
    }

    protected override void OnDestroyed()
    {
        // Pictures are returned while the pool still exists, hence before its Dispose.
        DestroyAllParticles(Particles);
        _particlePool?.Dispose();
        base.OnDestroyed();
    }

    protected override ParticleForCollectAnimation GetNewParticle() => _particlePool!.Get();

    /// <summary>
    /// Replaces destroying the nodes by returning them; the inherited flight ends here too, through
    /// the virtual call.
    /// </summary>
    protected override void DestroyAllParticles(List<ParticleForCollectAnimation> particles)
    {
        particles.ForEach(particle => _particlePool!.Return(particle));
        particles.Clear();
    }

    private IEnumerator FlyAll(Flight flight, float initialDelay)
    {
        // The initial delay is waited as given, without the pace. The interval below is stretched:
        // a pace of 2 makes it 0.16 seconds.
        yield return Wait.Seconds(initialDelay);
        for (var i = 0; i < Quantity; i++)
        {
            var particle = Launch(GetNewParticle(), flight.Start, flight.Particles);
            StartRoutine(FlyOne(flight, particle, isLast: i == Quantity - 1));
            yield return Wait.Seconds(Interval * flight.Pace);
        }
    }

    private IEnumerator FlyOne(Flight flight, ParticleForCollectAnimation particle, bool isLast)
    {
        // A random direction; the picture bursts to a point on a circle of radius 100 around the
        // start.
        var angle = Random.Shared.NextSingle() * MathF.Tau;
        var burst = flight.Start + new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * BurstRadius;
        yield return Burst(particle, burst, BurstTime * flight.Pace);
        yield return Move(particle, burst, flight);

        flight.OnStarReached?.Invoke();
        // All pictures of a flight take equally long, so the last launched arrives last. Those
        // before it stay out of the pool, faded, until then.
        if (!isLast)
            yield break;

        flight.OnComplete?.Invoke();
        DestroyAllParticles(flight.Particles);
    }

    private IEnumerator Burst(ParticleForCollectAnimation particle, Vector3 to, float seconds)
    {
        // A pooled picture keeps the look of its last flight, and Launch has just set
        // InitialScale, so both are set anew: with the default target scale of 0.5 it grows from
        // 0.25.
        particle.Image.Alpha = 0;
        particle.Rect.Scale = TargetScale / 2;
        Tween.Scale(particle.Rect, TargetScale, seconds);
        Tween.Position(particle.Rect, to, seconds, Ease.OutBack);
        Tween.Alpha(particle.Image, 1, seconds);
        yield return Wait.Seconds(seconds);
    }

    private IEnumerator Move(ParticleForCollectAnimation particle, Vector3 start, Flight flight)
    {
        var (rect, side) = (particle.Rect, DrawSide());
        var turn = (Random.Shared.NextSingle() * 2 - 1) * MostTurn;
        var flyTime = FlyTime * flight.Pace;
        // With a FlyTime of 1 and a pace of 1 the fade starts at 0.95, inside the loop. With a
        // FlyTime of 0.5 it is due at 0.575, after the flight, so the loop runs on until then.
        var fadeAt = flyTime * MoveTime + BurstTime * flight.Pace;
        var hasFaded = false;
        for (var elapsed = 0f; elapsed < Math.Max(flyTime, fadeAt); elapsed += FrameTime)
        {
            if (!hasFaded && elapsed >= fadeAt)
                Fade(particle, out hasFaded);
            var share = elapsed / flyTime;
            // Read anew each frame, so a moving target is followed. The way still starts at the
            // burst point, and the clamps keep a curve from overshooting either end.
            var target = flight.EndPoint.WorldCentre;
            rect.Position = new Vector3(
                float.Lerp(start.X, target.X, Math.Clamp(side.At(share), 0, 1)),
                float.Lerp(start.Y, target.Y, Math.Clamp(YCurve.At(share), 0, 1)),
                start.Z);
            // The turn is a speed per second between -60 and 60, scaled by the frame time so that
            // the frame rate does not change it.
            rect.RotationZ += turn * FrameTime;
            yield return null;
        }

        // Catches the fade that the loop did not reach, because it was due just at the loop's end
        // or a long frame jumped over it.
        if (!hasFaded)
            Fade(particle, out _);
    }

    private static void Fade(ParticleForCollectAnimation particle, out bool hasFaded)
    {
        hasFaded = true;
        Tween.Alpha(particle.Image, 0, FadeOutTime);
    }

    private sealed record Flight(Vector3 Start, Rect2D EndPoint, Action? OnStarReached, Action? OnComplete, float Pace)
    {
        /// <summary>
        /// One list for each flight, so that a flight that ends does not return pictures of another
        /// still under way.
        /// </summary>
        public List<ParticleForCollectAnimation> Particles { get; } = [];
    }
}

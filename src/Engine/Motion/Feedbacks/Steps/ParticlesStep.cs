/*
 * Plays a particle emitter when the step begins, taking it from the target node unless one was
 * assigned.
 */
using System.Numerics;
using Engine.Drawing.Particles;

namespace Engine.Motion.Feedbacks;

/// <summary>Starts the particles of its target.</summary>
public sealed class ParticlesStep : FeedbackStep
{
    private ParticleEmitter? _emitter;

    public ParticlesStep() => Duration = 0;

    public ParticleEmitter Emitter
    {
        // The emitter found first is kept for later plays; a target without one throws at this
        // lookup.
        get => _emitter ??= TargetNode.Get<ParticleEmitter>() ?? throw new InvalidOperationException($"'{TargetNode.Path}' has no particles.");
        set => _emitter = value;
    }

    protected internal override bool IsMomentary => true;

    protected internal override void Begin(Vector3 position, float intensity) => Emitter.Play();
}

using System.Numerics;
using Engine.Audio;

namespace Engine.Motion.Feedbacks;

/// <summary>Plays a clip once, on its own source or the first one of its target.</summary>
public sealed class SoundStep : FeedbackStep
{
    public SoundStep() => Duration = 0;

    public AudioClip? Clip { get; set; }

    public AudioSource? Source { get; set; }

    public float Volume { get; set; } = 1;

    protected internal override bool IsMomentary => true;

    protected internal override void Begin(Vector3 position, float intensity)
    {
        if (Clip != null)
            (Source ?? TargetNode.GetOrAdd<AudioSource>()).PlayOneShot(Clip, Volume);
    }
}

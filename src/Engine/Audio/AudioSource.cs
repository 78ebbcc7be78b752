using Engine.Running;
using Engine.Scene;

namespace Engine.Audio;

/// <summary>
/// A voice on a node: one clip that it holds, and layered one-shots. It falls silent with its node. Without a sound
/// device everything works, unheard.
/// </summary>
public sealed class AudioSource : Component
{
    private Voice? _voice;

    /// <summary>What <see cref="Play"/> starts; a running clip goes on until then.</summary>
    public AudioClip? Clip { get; set; }

    /// <summary>0 to 1; more counts as 1. One-shots keep the volume at which they began.</summary>
    public float Volume { get; set; } = 1;

    public bool Loop { get; set; }

    public bool Mute { get; set; }

    /// <summary>The source's own clip sounds.</summary>
    public bool IsPlaying => _voice is { IsOver: false };

    public void Play()
    {
        _voice?.Stop();
        _voice = Clip == null || !IsActiveAndEnabled ? null : Part<AudioMixer>.Require().Play(this, Clip, Loop, null);
    }

    /// <summary>
    /// Plays beside what sounds already, at the source's volume times the scale. A clip that still sounds is struck anew: many
    /// of one tone would swell to a whistle.
    /// </summary>
    public void PlayOneShot(AudioClip clip, float volumeScale = 1)
    {
        if (IsActiveAndEnabled)
            Part<AudioMixer>.Require().Play(this, clip, loop: false, Math.Clamp(Volume, 0, 1) * volumeScale);
    }

    /// <summary>Ends the clip and all one-shots.</summary>
    public void Stop()
    {
        Part<AudioMixer>.Current?.StopAll(voice => voice.Source == this);
        _voice = null;
    }

    protected override void OnDisabled() => Stop();
}

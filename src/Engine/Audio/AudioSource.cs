using Engine.Scene;

namespace Engine.Audio;

/// <summary>
/// A voice on a node: one clip that it holds, and layered one-shots. It falls silent with its node. Without a sound
/// device everything works, unheard.
/// </summary>
public sealed class AudioSource : Component
{
    public AudioClip? Clip { get; set; }

    /// <summary>0 to 1; more counts as 1.</summary>
    public float Volume { get; set; } = 1;

    public bool Loop { get; set; }

    public bool Mute { get; set; }

    public bool IsPlaying => throw new NotImplementedException();

    public void Play() => throw new NotImplementedException();

    /// <summary>Plays beside what sounds already, at the source's volume times the scale.</summary>
    public void PlayOneShot(AudioClip clip, float volumeScale = 1) => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();
}

/// <summary>A sound: effects are held decoded, music is read while it plays.</summary>
public abstract class AudioClip
{
    /// <summary>File name without extension.</summary>
    public abstract string Name { get; }

    public abstract float Length { get; }
}

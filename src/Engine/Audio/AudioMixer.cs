namespace Engine.Audio;

/// <summary>Mixes all voices for one device; without a device it only keeps time.</summary>
public sealed class AudioMixer
{
    /// <summary>0 to 1, over everything.</summary>
    public float MasterVolume { get; set; } = 1;
}

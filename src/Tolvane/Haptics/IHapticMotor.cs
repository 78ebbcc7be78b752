namespace Tolvane.Haptics;

/// <summary>The device's motor.</summary>
public interface IHapticMotor
{
    bool IsPlaying { get; }

    void Play(HapticPreset preset);

    /// <param name="amplitude">0 to 1.</param>
    /// <param name="frequency">0 to 1.</param>
    void PlayEmphasis(float amplitude, float frequency);

    /// <param name="clip">What to play.</param>
    /// <param name="fallback">For devices that know only presets.</param>
    void Play(HapticClip clip, HapticPreset fallback);

    void Stop();
}

/// <summary>A desktop does not vibrate.</summary>
public sealed class NoHapticMotor : IHapticMotor
{
    public bool IsPlaying => false;

    public void Play(HapticPreset preset)
    {
    }

    public void PlayEmphasis(float amplitude, float frequency)
    {
    }

    public void Play(HapticClip clip, HapticPreset fallback)
    {
    }

    public void Stop()
    {
    }
}

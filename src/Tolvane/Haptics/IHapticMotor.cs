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

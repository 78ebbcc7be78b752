using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Preferences;

namespace Tolvane.Haptics;

/// <summary>Vibrates, if the player wants it. The preference is asked each time.</summary>
/// <param name="motor">A desktop has none.</param>
public sealed class HapticsManager(IHapticMotor? motor = null) : BaseManager
{
    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(CommonPrefsManager)];

    /// <summary>For whoever does not ask for the player's preference.</summary>
    public IHapticMotor? Motor => motor;

    private bool IsWanted => Needed<CommonPrefsManager>().VibrationEnabled;

    public void PlayShort() => PlayEmphasis(0.85f, 0.05f);

    public void PlayLong() => PlayEmphasis(1, 0.2f);

    public void PlayHaptic(HapticPreset preset)
    {
        if (IsWanted)
            motor?.Play(preset);
    }

    /// <summary>Plays a clip of the content; it is loaded, and kept, also while vibration is off.</summary>
    public async Task PlayHaptic(string hapticClipName)
    {
        var clip = await Needed<AssetProvider>().LoadAssetAsync<HapticClip>(hapticClipName, useCache: true);
        if (clip != null && IsWanted)
            motor?.Play(clip, HapticPreset.LightImpact);
    }

    public override void Dispose() => motor?.Stop();

    private void PlayEmphasis(float amplitude, float frequency)
    {
        if (IsWanted)
            motor?.PlayEmphasis(amplitude, frequency);
    }
}

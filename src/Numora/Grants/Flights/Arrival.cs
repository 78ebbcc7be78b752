using Numora.Constants;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Haptics;

namespace Numora.Grants.Flights;

/// <summary>What is heard and felt when a reward reaches its counter.</summary>
internal static class Arrival
{
    public static void Tell(bool isCoin)
    {
        if (isCoin)
            DependencyProvider.TryGetInstance<AudioController>()?.PlaySound(AudioConstants.CoinAudioClipName);
        DependencyProvider.TryGetInstance<HapticsManager>()?.PlayHaptic(HapticPreset.LightImpact);
    }
}

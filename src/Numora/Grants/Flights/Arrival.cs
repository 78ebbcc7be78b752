using Numora.Constants;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Haptics;

namespace Numora.Grants.Flights;

/// <summary>What is heard and felt when a reward reaches its counter.</summary>
internal static class Arrival
{
    /// <summary>Coins come by the ten, and the song after a solved level is to stay above them.</summary>
    private const float CoinVolume = 0.3f;

    public static void Tell(bool isCoin)
    {
        if (isCoin)
            DependencyProvider.TryGetInstance<AudioController>()?.PlaySound(AudioConstants.CoinAudioClipName, CoinVolume);
        DependencyProvider.TryGetInstance<HapticsManager>()?.PlayHaptic(HapticPreset.LightImpact);
    }
}

/*
 * Pairs moments of a move with a sound and a haptic, and sends both through Play.
 */
using Numora.Constants;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Haptics;

namespace Numora.Board;

/// <summary>What the player hears and feels of a move.</summary>
internal sealed class CellVoice
{
    /// <summary>
    /// Both services are looked up once, when this object is made. One that is missing then stays
    /// null, and Play skips its half while the other still works.
    /// </summary>
    private readonly AudioController? _audioController = DependencyProvider.TryGetInstance<AudioController>();
    private readonly HapticsManager? _hapticsManager = DependencyProvider.TryGetInstance<HapticsManager>();

    public void PlayPicked() => Play(AudioConstants.SelectCellAudioClipName, HapticPreset.LightImpact);

    public void PlayPlaced() => Play(AudioConstants.ReleaseCellAudioClipName, HapticPreset.LightImpact);

    public void PlayCorrect() => Play(AudioConstants.CorrectAudioClipName, HapticPreset.LightImpact);

    /// <summary>
    /// Differs from the others in its haptic too: a pattern of its own instead of the light impact.
    /// </summary>
    public void PlayIncorrect() => Play(AudioConstants.IncorrectAudioClipName, HapticsConstants.IncorrectEquationHapticPattern);

    private void Play(string sound, HapticPreset haptic)
    {
        _hapticsManager?.PlayHaptic(haptic);
        _audioController?.PlaySound(sound);
    }
}

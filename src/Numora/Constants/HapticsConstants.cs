/*
 * Pairs moments of the game with their haptic feedback: a wrong equation and a reward use ready
 * presets of the haptics library, while cells, chapters and correct equations name a clip by its
 * text.
 */
using Tolvane.Haptics;

namespace Numora.Constants;

internal static class HapticsConstants
{
    public const HapticPreset IncorrectEquationHapticPattern = HapticPreset.Warning;
    public const HapticPreset RewardGrantHapticPattern = HapticPreset.LightImpact;
    public const string SelectCellHapticClipName = "SelectCellHapticClip";
    public const string PlaceCellHapticClipName = "PlaceCellHapticClip";
    public const string ChapterRevealHapticClipName = "ChapterRevealHapticClip";
    public const string CorrectEquationHapticClipName = "CorrectEquationHapticClip";
}

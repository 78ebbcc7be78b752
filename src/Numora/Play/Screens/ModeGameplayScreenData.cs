/*
 * Carries the level index, the series and the restart flag to a ModeGameplayScreen being opened.
 */
using Numora.Board;

namespace Numora.Play.Screens;

internal sealed class ModeGameplayScreenData(int levelIndex, LevelMode levelMode, bool isRestart)
    : BaseGameplayScreenData(levelIndex, isRestart)
{
    public LevelMode LevelMode { get; } = levelMode;
}

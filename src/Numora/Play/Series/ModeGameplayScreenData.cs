/*
 * Adds the level's mode to the level index and restart flag that the base keeps.
 */
using Numora.Board;
using Numora.Play.Screens;

namespace Numora.Play.Series;

internal sealed class ModeGameplayScreenData(int levelIndex, LevelMode levelMode, bool isRestart)
    : BaseGameplayScreenData(levelIndex, isRestart)
{
    public LevelMode LevelMode { get; } = levelMode;
}

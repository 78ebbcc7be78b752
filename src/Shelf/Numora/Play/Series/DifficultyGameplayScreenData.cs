using Numora.Board;
using Numora.Play.Screens;

namespace Numora.Play.Series;

/// <summary>A level of a series that is told by its difficulty, not by its mode.</summary>
internal sealed class DifficultyGameplayScreenData(int levelIndex, LevelDifficulty levelDifficulty)
    : BaseGameplayScreenData(levelIndex, isRestart: false)
{
    public LevelDifficulty LevelDifficulty { get; } = levelDifficulty;
}

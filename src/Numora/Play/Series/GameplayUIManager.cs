/*
 * Fills the header of a relax or expert level with its number, difficulty and star count.
 * ModeGameplayScreen calls Initialize first, then the two methods that take the level and its
 * progress, once the board has loaded.
 */
using Numora.Board;
using Numora.Grants.Flights;
using Numora.Look.Widgets;
using Numora.Play.Screens;

namespace Numora.Play.Series;

/// <summary>Number, difficulty and stars of a relax or expert level.</summary>
internal sealed class GameplayUIManager : BaseUIManager
{
    public required DifficultyChip Difficulty { get; init; }

    public required LeaderboardStarsCount LbStarsCount { get; init; }

    public void Initialize()
    {
        LevelInfo.SetActive(true);
    }

    /// <param name="levelIndex">From 0.</param>
    public void PopulateUi(PuzzleLevelData levelData, int levelIndex)
    {
        GamePlayTopHud.SetLevelText(levelIndex + 1);
        // The second argument is the enum's value plus 1, so a difficulty of value 0 passes 1.
        Difficulty.Show(levelData.LevelDifficulty.ToString(), (int)levelData.LevelDifficulty + 1);
    }

    public void InitializeLeaderBoardCount(LevelProgressData levelProgress) => LbStarsCount.Initialize(levelProgress);
}

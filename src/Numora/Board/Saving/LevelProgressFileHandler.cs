using Tolvane.Data;

namespace Numora.Board;

internal sealed class LevelProgressFileHandler() : FileHandler<LevelDataObject>("level_progress.txt")
{
    public LevelDataObject LevelProgressData => DataModifier;

    /// <summary>Empties the board of the series for its next level. Daily challenges and duels have none to follow.</summary>
    public void UnlockNewLevel(int newLevelIndex, LevelMode levelMode, LevelType levelType)
    {
        if (levelType is LevelType.DailyChallenge or LevelType.BattleMode)
            return;

        var board = LevelProgressData.Of(levelMode);
        if (board.LevelIndex != newLevelIndex)
            board.MoveOnTo(newLevelIndex);
    }
}

namespace Tolvane.Leaderboards;

public interface ILeaderboardFileHandler
{
    BotLeaderboardDataObject LbData { get; }

    /// <summary>The record was changed and is to be saved.</summary>
    void SetDirtyBit();
}

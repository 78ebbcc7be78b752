namespace Tolvane.Leaderboards;

/// <summary>The weekly leaderboard with its leagues.</summary>
public abstract class WeeklyBotLeaguesLeaderboardManager : BaseLeaderboardManager
{
    /// <summary>0 for the lowest league.</summary>
    public abstract int GetCurrentLeagueIndex();
}

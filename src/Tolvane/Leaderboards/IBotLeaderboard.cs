namespace Tolvane.Leaderboards;

/// <summary>A leaderboard that runs, or has just ended.</summary>
public interface IBotLeaderboard
{
    /// <summary>For so long the scores of bots stay.</summary>
    long SecondsPerPeriod { get; }

    /// <summary>Local time.</summary>
    DateTime End { get; }

    bool HasLeaderboardEnded();

    /// <summary>All scores by name; the table changes in place.</summary>
    Dictionary<string, long> GetCurrentScores(string playerIdentifier);

    /// <summary>By place, from 1.</summary>
    IReadOnlyDictionary<int, LeaderboardRewardConfig> GetRewards();
}

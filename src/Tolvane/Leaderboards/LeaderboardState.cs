namespace Tolvane.Leaderboards;

/// <summary>Save files rely on the numbers.</summary>
public enum LeaderboardState
{
    Locked = 0,
    NotStarted = 1,
    InProgress = 2,
    Rewards = 3,
}

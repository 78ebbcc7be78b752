using Tolvane.Core;

namespace Tolvane.Leaderboards;

/// <summary>A leaderboard that runs for a while, ends and begins anew.</summary>
public abstract class BaseLeaderboardManager : BaseManager
{
    /// <summary>Null until it has started.</summary>
    public abstract LeaderboardState? CurrentState { get; }

    /// <summary>Local time; the smallest date without a running leaderboard.</summary>
    public abstract DateTime EndTime { get; }

    /// <summary>Ends what is over and begins what is due.</summary>
    public abstract void RefreshLeaderboardState();
}

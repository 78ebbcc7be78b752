using Tolvane.Leaderboards;

namespace Numora.BonusPuzzle.Run;

/// <summary>What a run has changed on the leaderboard. Without one there are no rows.</summary>
/// <param name="End">Of the leaderboard, in local time.</param>
internal sealed record RunStanding(List<LeaderboardPanelData> Before, List<LeaderboardPanelData> After, DateTime End)
{
    public bool IsOnLeaderboard => After.Exists(row => row.IsCurrentPlayer) && Before.Exists(row => row.IsCurrentPlayer);

    /// <summary>0 without a leaderboard.</summary>
    public int Rank => After.Find(row => row.IsCurrentPlayer)?.Position ?? 0;
}

/*
 * Has the manager refresh its leaderboard after each period, and that refresh detaches this event
 * once no leaderboard runs.
 */
using Tolvane.Timing;

namespace Tolvane.Leaderboards;

internal sealed class LeaderboardRefreshScoresPeriodicEvent(long startSecondsPassed, long secondsPerPeriod, BaseLeaderboardManager manager)
    : PeriodicEvent(startSecondsPassed)
{
    public override long SecondsPerPeriod { get; } = secondsPerPeriod;

    public override bool IsRepeating => true;

    protected override void OnPeriod() => manager.RefreshLeaderboardState();
}

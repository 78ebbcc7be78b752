/*
 * Moves a leaderboard between its states by a table of allowed steps. The manager fires a trigger,
 * and FireEvent looks it up together with the present state. A step that is found is written to
 * the record, which is marked as changed.
 */
using Tolvane.Common;

namespace Tolvane.Leaderboards;

internal enum LeaderboardTrigger
{
    Start = 0,
    End = 1,
    Unlocked = 2,
    Cleanup = 3,
}

/// <summary>Leads a leaderboard through its states; the record always names the present one.</summary>
public sealed class LeaderboardStateMachine(BotLeaderboardDataObject record)
{
    /// <summary>
    /// Cleanup leads to NotStarted both from Rewards, once they are taken, and from InProgress,
    /// when a leaderboard is replaced unfinished.
    /// </summary>
    private static readonly Dictionary<(LeaderboardState, LeaderboardTrigger), LeaderboardState> Ways = new()
    {
        [(LeaderboardState.Locked, LeaderboardTrigger.Unlocked)] = LeaderboardState.NotStarted,
        [(LeaderboardState.NotStarted, LeaderboardTrigger.Start)] = LeaderboardState.InProgress,
        [(LeaderboardState.InProgress, LeaderboardTrigger.End)] = LeaderboardState.Rewards,
        [(LeaderboardState.InProgress, LeaderboardTrigger.Cleanup)] = LeaderboardState.NotStarted,
        [(LeaderboardState.Rewards, LeaderboardTrigger.Cleanup)] = LeaderboardState.NotStarted,
    };

    public LeaderboardState CurrentState => record.State;

    /// <summary>What does not fit the present state is reported and changes nothing.</summary>
    internal void FireEvent(LeaderboardTrigger trigger)
    {
        // End while NotStarted, for example, has no entry: it is logged and the state stays.
        if (!Ways.TryGetValue((CurrentState, trigger), out var next))
        {
            Dudodu.LogException(new InvalidOperationException($"{trigger} does not fit a leaderboard that is {CurrentState}"));
            return;
        }

        record.State = next;
        record.DirtyBit = true;
    }
}

/*
 * Carries a leaderboard from one window to the next. RefreshLeaderboardState runs the steps in a
 * fixed order: replace one of another time, end what is over, begin what is due, set the timers.
 * The timers lead back to that method. A new leaderboard begins only while CurrentLeaderboard is
 * null, so one whose rewards still wait holds back the next.
 */
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Profiles;
using Tolvane.Timing;

namespace Tolvane.Leaderboards;

/// <summary>How leaderboards begin and end.</summary>
public abstract partial class BaseLeaderboardManager<TUnlockSignal, TRewardsGrantedSignal, TMetricsSignal, TScoreIncrementSignal>
{
    private Alarm? _leaderboardEnd;
    private LeaderboardRefreshScoresPeriodicEvent? _botLeaderboardRefreshScoresPeriodicEvent;

    private bool IsRunning => CurrentLeaderboard is { } current && !current.HasLeaderboardEnded();

    /// <summary>
    /// LeaderboardInstanceMaker divides the score by the duration, so a leaderboard made with a
    /// duration of 0 would have no usable scores.
    /// </summary>
    private bool AreMetricsSet => Record is { LastKnowDailyEngagementDuration: not 0, ScoreForDuration: not 0 };

    /// <summary>The clock was ahead and is right again. What the player has earned meanwhile counts in the one that runs now.</summary>
    private void ReplaceWhatCannotBe()
    {
        if (CurrentState != LeaderboardState.InProgress || CurrentLeaderboard is not { IsOfAnotherTime: true } early)
            return;

        // Read before the record lets go of the old leaderboard below.
        var earned = Record.CurrentLb!.PlayerCurrentScore;
        early.Dispose();
        DetachTimers();
        (CurrentLeaderboard, Record.CurrentLb) = (null, null);
        // Leads from InProgress back to NotStarted; without it the Start fired in BeginWhatIsDue
        // would be refused.
        _stateMachine!.FireEvent(LeaderboardTrigger.Cleanup);
        // The new leaderboard may give a starting score of its own, so the larger counts, not the
        // sum: 80 at the start and 120 earned give 120.
        BeginWhatIsDue();
        if (Record.CurrentLb is { } next)
            next.PlayerCurrentScore = Math.Max(next.PlayerCurrentScore, earned);
    }

    /// <summary>The last rows hold what the bots have at the very end, and stay as they are.</summary>
    private void EndWhatIsOver()
    {
        if (CurrentLeaderboard is not { } ended || !ended.HasLeaderboardEnded() || CurrentState == LeaderboardState.Rewards)
            return;
        // Has to come before the rows are built, since they are ranked from the current scores.
        ended.ExpireBotScores();
        Record.PendingRewards = GetCurrentPlayerPanels();
        _fileHandler.SetDirtyBit();
        // CurrentLeaderboard stays set, so its scores can be asked until OnRewardsGranted clears
        // it.
        ended.Dispose();
        DetachTimers();
        _stateMachine!.FireEvent(LeaderboardTrigger.End);
        FireLeaderBoardEnded();
    }

    private void BeginWhatIsDue()
    {
        if (CurrentLeaderboard != null || !AreMetricsSet || _lbConfig == null)
            return;
        if (LeaderboardConfigUtils.GetCurrentLeaderboard(_lbConfig.Config) is not { } config)
            return;

        var names = DependencyProvider.Get<PlayerProfileManager>().GetBotProfiles(config.PlayersInLeaderboard - 1, Names).Select(profile => profile.PlayerName).ToList();
        Record.CurrentLb = new LeaderboardInstanceMaker(Record, config, _lbConfig).Make(names);
        // Raised only after Make, which takes 0 as the sign of a player's first leaderboard.
        Record.BotLeaderboardId++;
        CurrentLeaderboard = Restore(Record.CurrentLb, Record.BotLeaderboardId);
        _stateMachine!.FireEvent(LeaderboardTrigger.Start);
        OnLeaderboardCreated();
        _fileHandler.SetDirtyBit();
    }

    private void SetupTimers()
    {
        if (!IsRunning)
        {
            DetachTimers();
            return;
        }

        // A timer already attached is kept, so that repeated refreshes do not start its period
        // anew.
        if (_botLeaderboardRefreshScoresPeriodicEvent == null)
            Attach(_botLeaderboardRefreshScoresPeriodicEvent = new LeaderboardRefreshScoresPeriodicEvent(0, CurrentLeaderboard!.SecondsPerPeriod, this));
        if (_leaderboardEnd == null)
            Attach(_leaderboardEnd = new Alarm(CommonUtil.ConvertToTimestamp(EndTime), null, OnEndReached));
    }

    private void Attach(ITimedEvent timedEvent) => _timeManager.AttachTimedEvent(timedEvent);

    private void OnEndReached()
    {
        // Cleared first, so that SetupTimers attaches another alarm should the leaderboard still
        // be running.
        _leaderboardEnd = null;
        RefreshLeaderboardState();
    }

    private void DetachTimers()
    {
        _timeManager.DetachTimedEvent(_botLeaderboardRefreshScoresPeriodicEvent);
        _timeManager.DetachTimedEvent(_leaderboardEnd);
        (_botLeaderboardRefreshScoresPeriodicEvent, _leaderboardEnd) = (null, null);
    }
}

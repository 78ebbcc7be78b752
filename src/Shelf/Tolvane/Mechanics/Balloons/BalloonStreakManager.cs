/*
 * Counts won levels during an event and grants a milestone's rewards when the count reaches it. A
 * level starts with SetInGameplay(true); the calls that end it clear the flag, let the calendar
 * move on, and only then touch the streak. A win counts at once or waits as a pending flag until
 * it is consumed. Progress is saved through the file handler, and signals report the outcome.
 */
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Timing;

namespace Tolvane.Mechanics.Balloons;

/// <summary>
/// Events in which a streak of won levels is worth something at some counts, once each. A full streak cannot break any
/// more; leaving the program in the middle of a level breaks any other. Without a configuration nothing happens.
/// </summary>
public sealed partial class BalloonStreakManager : BaseManager
{
    private readonly BalloonStreakFileHandler _fileHandler = new();

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler), typeof(AssetProvider), typeof(InventoryManager)];

    public override List<Type> SoftDependencies { get; } = [typeof(TimeManager)];

    public BalloonStreakConfig? Config { get; private set; }

    public int CurrentStreak => Data.CurrentStreak;

    public int BestStreak => Data.BestStreak;

    public int LastSeenStreak => Data.LastSeenStreak;

    public int EventCycleCount => Data.EventCycleCount;

    public int MaxStreakPossible => Config?.GetMaxStreak() ?? 0;

    public bool HasPendingStreakIncrement => Data.PendingStreakIncrement;

    /// <summary>-1 once it has been shown.</summary>
    public int LastCollectedMilestoneIndex { get; set; } = -1;

    private static SignalBus SignalBus => DependencyProvider.Get<SignalBus>();

    private BalloonStreakDataObject Data => _fileHandler.DataModifier;

    public override async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        Config = Needed<AssetProvider>().LoadConfigAssetAsync<BalloonStreakConfig>();
        if (Config == null)
            Dudodu.LogWarning("[BalloonStreak] BalloonStreakConfig not found. System will not work properly.");
        // Needs the configuration, without which a pending win would be cleared but not counted.
        // It runs before the calendar check, so that such a win goes to the event already saved
        // and not to a new one.
        Recover();
        CheckAndResetIfExpired();
        AwaitNextChange();
    }

    public override void Dispose()
    {
        // Set first, so that a late timer callback returns before it reaches the file handler.
        _isDisposed = true;
        _timeManager?.DetachTimedEvent(_timer);
        _fileHandler.Dispose();
    }

    /// <summary>A level begins, or is left for good.</summary>
    public void SetInGameplay(bool inGameplay)
    {
        _fileHandler.Change(data => data.IsInGameplay = inGameplay);
        // Runs before the outcome is counted. If a new event has replaced the old one during the
        // level, the streak is already 0 and a win makes it 1.
        CheckAndResetIfExpired();
    }

    /// <summary>Answers whether an event runs in which the level counts.</summary>
    public bool TryProcessLevelEnd()
    {
        SetInGameplay(false);
        // On false the callers skip the win or the loss.
        return IsEventWindowActive();
    }

    public void OnLevelCompleted()
    {
        if (TryProcessLevelEnd())
            IncrementStreak();
    }

    /// <summary>As <see cref="OnLevelCompleted"/>, but the win counts only with <see cref="ConsumePendingStreakIncrement"/>.</summary>
    public void MarkLevelCompleted()
    {
        // A flag and not a counter: two wins marked before it is consumed add only 1.
        if (TryProcessLevelEnd())
            _fileHandler.Change(data => data.PendingStreakIncrement = true);
    }

    public void ConsumePendingStreakIncrement()
    {
        if (!HasPendingStreakIncrement)
            return;

        // Cleared before counting, so that a signal handler that calls back in here finds nothing
        // left to count.
        _fileHandler.Change(data => data.PendingStreakIncrement = false);
        IncrementStreak();
    }

    public void OnLevelFailed()
    {
        if (TryProcessLevelEnd())
            ResetStreak();
    }

    public void IncrementStreak()
    {
        if (Config == null)
            return;

        _fileHandler.Change(data =>
        {
            data.LastSeenStreak = data.CurrentStreak;
            // With a highest milestone of 10, a win at 10 leaves the streak at 10, and the signal
            // below still fires.
            data.CurrentStreak = Math.Min(data.CurrentStreak + 1, MaxStreakPossible);
            data.BestStreak = Math.Max(data.BestStreak, data.CurrentStreak);
        });
        SignalBus.Fire(new BalloonStreakUpdatedSignal(CurrentStreak));
        CheckAndGrantMilestoneReward();
    }

    public void ResetStreak()
    {
        // Kept for the signal, since BreakStreak sets the saved value to 0.
        var streak = CurrentStreak;
        // The configuration is tested because the maximum is 0 without one, and every streak would
        // then pass for a full one.
        if (streak <= 0 || Config != null && streak >= MaxStreakPossible)
            return;

        BreakStreak();
        SignalBus.Fire(new BalloonStreakBrokenSignal(streak));
    }

    /// <summary>One without rewards stays open.</summary>
    public void CheckAndGrantMilestoneReward()
    {
        // Needs an exact match: with milestones at 3 and 5, a streak of 4 grants nothing.
        if (Config?.GetMilestoneForStreak(CurrentStreak) is not { } milestone)
            return;

        var (index, rewards) = (Config.GetMilestoneIndexForStreak(CurrentStreak), milestone.GetRewards());
        // A streak rebuilt after a break reaches the same counts again; the stored index prevents
        // a second grant within the event.
        if (IsMilestoneCollected(index) || rewards.Count == 0)
            return;

        foreach (var reward in rewards)
            Needed<InventoryManager>().AddToInventory(reward, "BalloonStreakReward");
        _fileHandler.MarkMilestoneCollected(index);
        _fileHandler.Change(data => data.CurrentStreakMilestonesCompleted++);
        LastCollectedMilestoneIndex = index;
        SignalBus.Fire(new BalloonStreakMilestoneCollectedSignal(milestone, index));
    }

    public void ClearLastCollectedMilestoneIndex() => LastCollectedMilestoneIndex = -1;

    public void SetLastSeenStreak(int streak) => _fileHandler.Change(data => data.LastSeenStreak = streak);

    /// <summary>For the makers' tools. What lies below the streak counts as granted.</summary>
    public void SetCurrentStreakFromCheats(int streak)
    {
        var set = Math.Clamp(streak, 0, Config?.GetMaxStreak() ?? int.MaxValue);
        _fileHandler.Change(data =>
        {
            (data.CurrentStreak, data.LastSeenStreak) = (set, Math.Max(0, set - 1));
            data.BestStreak = Math.Max(data.BestStreak, set);
            if (set == 0)
                data.CurrentStreakMilestonesCompleted = 0;
        });
        // The milestone at the new streak itself stays open and is not granted here: with
        // milestones at 3 and 5, setting 5 marks only the first. Marks are only added, so a lower
        // value removes none.
        foreach (var (index, milestone) in Config?.Milestones.Index() ?? [])
            if (milestone.StreakCountRequired < set)
                _fileHandler.MarkMilestoneCollected(index);
        SignalBus.Fire(new BalloonStreakUpdatedSignal(set));
        Dudodu.DebugLog($"[BalloonStreak] Streak force-set to: {set}");
    }

    /// <summary>The game was ended during a level, which breaks the streak.</summary>
    private void Recover()
    {
        // The flag is still set if no end of the level was reported. The pending win is dropped
        // too, so the call below adds nothing, and no broken signal is fired.
        if (Data.IsInGameplay)
        {
            BreakStreak();
            _fileHandler.Change(data => data.IsInGameplay = data.PendingStreakIncrement = false);
        }

        ConsumePendingStreakIncrement();
    }

    /// <summary>
    /// The best streak and the collected milestones stay, because they belong to the event and not
    /// to the streak.
    /// </summary>
    private void BreakStreak() =>
        _fileHandler.Change(data => data.CurrentStreak = data.LastSeenStreak = data.CurrentStreakMilestonesCompleted = 0);
}

/*
 * Keeps the current, best and last seen streak in a file and turns level results into streak
 * changes, signals and rewards. SetInGameplay marks a level as running; OnLevelCompleted and
 * OnLevelFailed clear the mark before they change the streak. Changes are made to the data first
 * and signalled afterwards, so listeners read the new values. Initialize must have loaded the file
 * and the configuration before results are reported.
 */
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Items;

namespace Tolvane.Mechanics.Streak;

/// <summary>
/// Counts levels won in a row. A loss ends the streak, and so does leaving the program in the middle of a level. Without a
/// configuration nothing counts.
/// </summary>
public sealed class StreakManager : BaseManager
{
    private readonly StreakFileHandler _streakFileHandler = new();

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler), typeof(AssetProvider), typeof(InventoryManager)];

    public StreakConfig? Config { get; private set; }

    public int CurrentStreak => Data.CurrentStreak;

    public int LastSeenStreak => Data.LastSeenStreak;

    public int BestStreak => Data.BestStreak;

    private static SignalBus SignalBus => DependencyProvider.Get<SignalBus>();

    private StreakDataObject Data => _streakFileHandler.DataModifier;

    public override async Task Initialize()
    {
        await _streakFileHandler.AsyncLoadDataAndRegisterHandler();
        // The mark is still set only if the program ended during a level, which counts as a loss.
        // BestStreak is kept, and no broken signal is fired.
        if (Data.IsInGameplay)
            _streakFileHandler.Change(data => (data.CurrentStreak, data.LastSeenStreak, data.IsInGameplay) = (0, 0, false));
        LoadStreakConfig();
    }

    public override void Dispose() => _streakFileHandler.Dispose();

    /// <summary>A level begins, or is left for good.</summary>
    public void SetInGameplay(bool inGameplay) => _streakFileHandler.Change(data => data.IsInGameplay = inGameplay);

    public void OnLevelCompleted(bool autoGrantReward)
    {
        SetInGameplay(false);
        IncrementStreak(autoGrantReward);
    }

    public void OnLevelFailed()
    {
        SetInGameplay(false);
        ResetStreak();
    }

    /// <summary>At the highest streak each further win counts as reaching it again.</summary>
    public void IncrementStreak(bool autoGrantReward)
    {
        if (Config == null)
            return;

        _streakFileHandler.Change(data =>
        {
            // With four entries the highest streak is 3: a win at 2 gives 3, and a win at 3 stays
            // at 3. The signal still fires then, and automatic granting gives the rewards of entry
            // 3 again.
            data.CurrentStreak = Math.Min(data.CurrentStreak + 1, Config.TotalMilestones);
            data.BestStreak = Math.Max(data.BestStreak, data.CurrentStreak);
        });
        SignalBus.Fire(new StreakUpdatedSignal(CurrentStreak));
        if (autoGrantReward)
            CheckAndGrantMilestoneReward();
    }

    public void ResetStreak()
    {
        // At streak 0 nothing is broken, so a second loss in a row fires no signal.
        if (!HasActiveStreak())
            return;

        _streakFileHandler.Change(data => (data.CurrentStreak, data.LastSeenStreak) = (0, 0));
        SignalBus.Fire(new StreakBrokenSignal());
    }

    public void CheckAndGrantMilestoneReward()
    {
        // Looks up the entry by its position in the list, not by its StreakCount. A saved streak
        // beyond a shortened list finds none and grants nothing.
        if (Config?.GetMilestoneForStreak(CurrentStreak) is { } milestone)
            GrantStreakReward(milestone);
    }

    /// <summary>
    /// Does not record what was granted: each call adds the rewards again.
    /// </summary>
    public void GrantStreakReward(StreakRewardMilestone milestone)
    {
        if (milestone.Rewards.Count == 0)
            return;

        foreach (var reward in milestone.Rewards)
            Needed<InventoryManager>().AddToInventory(reward, "StreakReward");
        SignalBus.Fire(new StreakRewardGrantedSignal(milestone));
    }

    public void SetLastSeenStreak(int streak) => _streakFileHandler.Change(data => data.LastSeenStreak = streak);

    public bool HasActiveStreak() => CurrentStreak > 0;

    public bool IsAtMilestone() => Config?.GetMilestoneForStreak(CurrentStreak) != null;

    /// <summary>-1 without a configuration.</summary>
    public int GetNextMilestone() => Config?.GetNextMilestone(CurrentStreak) ?? -1;

    public string GetProgressToNextMilestone()
    {
        // With the next reward at 5 and a streak of 3 the text tells of 2 wins. Both 0 (no further
        // reward) and -1 (no configuration) become 0, which gives the text for the highest streak.
        var next = GetNextMilestone();
        return StreakWords.UntilNextReward(next <= 0 ? 0 : next - CurrentStreak);
    }

    public IReadOnlyList<InventoryGrantItemWithIcon>? GetStreakReward(int streak) => Config?.GetMilestoneForStreak(streak)?.Rewards;

    public string GetStreakText(int streak) => $"{streak} / {Config?.TotalMilestones ?? 0}";

    private void LoadStreakConfig()
    {
        Config = Needed<AssetProvider>().LoadConfigAssetAsync<StreakConfig>();
        // An empty list is treated as a missing one: TotalMilestones would be -1, which would pull
        // the streak below 0 and be used as an index in GetNextMilestone.
        if (Config is not { Milestones.Count: > 0 })
        {
            Config = null;
            Dudodu.LogWarning("StreakConfig not found. Streak system will not work properly.");
        }
    }
}

/*
 * Answers questions about milestones and rewards from the configuration and the saved data,
 * changing neither. Answers that need a configuration fall back to false, null, 0 or an empty text
 * without one.
 */
using Tolvane.Items;

namespace Tolvane.Mechanics.Balloons;

public sealed partial class BalloonStreakManager
{
    public bool IsEventActive() => Config?.IsEventActive.Evaluate() == true;

    public bool IsMilestoneCollected(int index) => Data.CollectedMilestones.Contains(index);

    /// <summary>
    /// A copy, so a later grant or a new event does not change what the caller holds.
    /// </summary>
    public IReadOnlyList<int> GetCollectedMilestoneIndices() => [.. Data.CollectedMilestones];

    /// <summary>
    /// Goes by the order of the list, not by the streak required.
    /// </summary>
    public BalloonStreakMilestone? GetNextUnclaimedMilestone() =>
        Config?.Milestones.Where((_, index) => !IsMilestoneCollected(index)).FirstOrDefault();

    /// <summary>
    /// An empty list of milestones counts as all collected.
    /// </summary>
    public bool AreAllMilestonesCollected() => Config != null && GetNextUnclaimedMilestone() == null;

    public IReadOnlyList<InventoryGrantItemWithIcon>? GetRewardsForStreak(int streak) => Config?.GetMilestoneForStreak(streak)?.GetRewards();

    public int GetCoinsForCurrentMilestone() => GetRewardsForStreak(CurrentStreak)?.FirstOrDefault()?.Quantity ?? 0;

    public string GetStreakProgressText() => Config == null
        ? ""
        : StreakWords.UntilNextReward((Config.GetNextMilestone(CurrentStreak)?.StreakCountRequired ?? 0) - CurrentStreak);

    /// <summary>For telemetry: what the present streak has brought, and how long it is.</summary>
    public string GetTrackS() => $"{Data.CurrentStreakMilestonesCompleted}_{CurrentStreak}";
}

using Tolvane.Assets;
using Tolvane.Items;

namespace Tolvane.Mechanics.Streak;

/// <summary>One entry for each streak, from 0 upward.</summary>
public sealed class StreakConfig : VelkoAsset
{
    public List<StreakRewardMilestone> Milestones { get; init; } = [];

    /// <summary>The highest streak.</summary>
    public int TotalMilestones => Milestones.Count - 1;

    public StreakRewardMilestone? GetMilestoneForStreak(int streak) => Milestones.ElementAtOrDefault(streak);

    public IReadOnlyList<int> GetAllMilestoneValues() => [.. Milestones.Select(milestone => milestone.StreakCount)];

    public int GetNextMilestone(int current) => Milestones[Math.Min(current, TotalMilestones)].StreakCount;
}

/// <param name="StreakCount">The streak that is worth something next; 0 where none is.</param>
/// <param name="Rewards">For getting here.</param>
public sealed record StreakRewardMilestone(int StreakCount, params IReadOnlyList<InventoryGrantItemWithIcon> Rewards);

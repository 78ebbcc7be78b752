using Tolvane.Assets;
using Tolvane.Core.Conditionals;
using Tolvane.Items;

namespace Tolvane.Mechanics.Balloons;

/// <summary>What a streak is worth during an event, and when the events run.</summary>
public sealed class BalloonStreakConfig : VelkoAsset
{
    public List<BalloonStreakMilestone> Milestones { get; init; } = [];

    /// <summary>The first whole event begins on this day, at this local hour.</summary>
    public DayOfWeek EventStartDay { get; init; } = DayOfWeek.Monday;

    public int EventStartHourLocal { get; init; }

    public long EventDurationInSeconds { get; init; } = 604800;

    /// <summary>Between the end of one event and the next.</summary>
    public long ThresholdBetweenEventsInSeconds { get; init; }

    /// <summary>Whether the events are on offer at all.</summary>
    public Conditional<bool> IsEventActive { get; init; } = new();

    public long CycleLengthInSeconds => EventDurationInSeconds + ThresholdBetweenEventsInSeconds;

    public BalloonStreakMilestone? GetMilestoneForStreak(int streak) => Milestones.Find(milestone => milestone.StreakCountRequired == streak);

    public int GetMilestoneIndexForStreak(int streak) => Milestones.FindIndex(milestone => milestone.StreakCountRequired == streak);

    public BalloonStreakMilestone? GetNextMilestone(int streak) => Milestones.Find(milestone => milestone.StreakCountRequired > streak);

    public int GetMaxStreak() => Milestones.Count == 0 ? 0 : Milestones.Max(milestone => milestone.StreakCountRequired);
}

/// <summary>A streak that is worth something, once in each event.</summary>
public sealed class BalloonStreakMilestone
{
    public int StreakCountRequired { get; init; }

    public ConditionalList<ListForMilestone> RewardList { get; init; } = new();

    public string MilestoneName { get; init; } = "";

    /// <summary>The picture of its box.</summary>
    public int MysteryBoxIndex { get; init; }

    public IReadOnlyList<InventoryGrantItemWithIcon> GetRewards() => RewardList.Evaluate().FirstOrDefault()?.ListOfRewards ?? [];
}

public sealed record ListForMilestone(IReadOnlyList<InventoryGrantItemWithIcon> ListOfRewards);

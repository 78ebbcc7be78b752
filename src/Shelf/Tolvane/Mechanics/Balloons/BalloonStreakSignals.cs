namespace Tolvane.Mechanics.Balloons;

public sealed record BalloonStreakUpdatedSignal(int CurrentStreak);

public sealed record BalloonStreakBrokenSignal(int PreviousStreak);

public sealed record BalloonStreakMilestoneCollectedSignal(BalloonStreakMilestone Milestone, int MilestoneIndex);

/// <summary>A new event has begun; told once for each.</summary>
public sealed record BalloonStreakEventResetSignal(int NewEventCycle);

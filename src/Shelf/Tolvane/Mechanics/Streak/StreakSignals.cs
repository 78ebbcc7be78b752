/*
 * Tells listeners on the signal bus what StreakManager changed or granted.
 */
namespace Tolvane.Mechanics.Streak;

public sealed record StreakUpdatedSignal(int CurrentStreak);

public sealed record StreakBrokenSignal;

public sealed record StreakRewardGrantedSignal(StreakRewardMilestone Milestone);

namespace Tolvane.Leaderboards.Weekly;

/// <summary>Unlocks the weekly leaderboard for good.</summary>
public readonly record struct WeeklyBotLeaderboardLifetimeUnlockSignal;

/// <summary>The result of the last week was taken.</summary>
public readonly record struct WeeklyBotLeaderboardPendingRewardsGrantedSignal;

/// <summary>How the bots of the next week play.</summary>
/// <param name="Score">Earned in the duration.</param>
/// <param name="Duration">Minutes.</param>
public readonly record struct WeeklyBotLeaderboardUpdateMetricsSignal(long Score, long Duration);

/// <summary>The player has earned stars for the weekly leaderboard.</summary>
public readonly record struct WeeklyBotLeaderboardIncrementPlayerScoreSignal(long Increment);

public readonly record struct WeeklyBotLeaderboardStarted;

public readonly record struct WeeklyBotLeaderboardEnded;

/// <param name="Rewards">The last rows of the week.</param>
public readonly record struct WeeklyBotLeaderboardPendingRewardsSetSignal(IReadOnlyList<LeaderboardPanelData> Rewards);

public readonly record struct WeeklyBotLeaderboardLifetimeUnlockedSignal;

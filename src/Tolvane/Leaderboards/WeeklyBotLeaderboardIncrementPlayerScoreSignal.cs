namespace Tolvane.Leaderboards;

/// <summary>The player has earned stars for the weekly leaderboard.</summary>
public readonly record struct WeeklyBotLeaderboardIncrementPlayerScoreSignal(long Increment);

namespace Tolvane.Leaderboards.Weekly;

public sealed class WeeklyBotLeaguesLeaderboardAsset : BotLeaderboardAsset
{
    /// <summary>Lowest first; never empty.</summary>
    public required IReadOnlyList<LeaguesConfig> LeaguesConfig { get; init; }
}

/// <param name="LeagueName">As the texts know it.</param>
/// <param name="PromotionPercentage">Share of the players above whom one climbs; 100 where there is nothing above.</param>
/// <param name="DemotionPercentage">Share of the players who fall; 0 where there is nothing below.</param>
public sealed record LeaguesConfig(string LeagueName, int PromotionPercentage, int DemotionPercentage);

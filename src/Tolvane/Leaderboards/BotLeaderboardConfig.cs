using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Leaderboards;

/// <summary>When leaderboards run and how strong their bots are. A running one keeps the copy with which it began.</summary>
public sealed record BotLeaderboardConfig
{
    [JsonProperty("startTime")]
    public LeaderboardTime StartTime { get; init; } = new(DayOfWeek.Sunday, 0);

    /// <summary>The first such instant after the start. The same as the start: one leaderboard follows the other without a gap.</summary>
    [JsonProperty("endTime")]
    public LeaderboardTime EndTime { get; init; } = new(DayOfWeek.Sunday, 0);

    /// <summary>Scores of bots are multiples of a number drawn from here ...</summary>
    [JsonProperty("nearestMultipleRangeMin"), JsonConverter(typeof(Within), 1, 1000)]
    public int NearestMultipleRangeMin { get; init; } = 1;

    /// <summary>... to below here.</summary>
    [JsonProperty("nearestMultipleRangeMax"), JsonConverter(typeof(Within), 1, 1000)]
    public int NearestMultipleRangeMax { get; init; } = 10;

    /// <summary>Otherwise who joins late begins with what was to be expected of him by then.</summary>
    [JsonProperty("shouldPlayerStartAtZero")]
    public bool ShouldPlayerStartAtZero { get; init; }

    /// <summary>The first leaderboard of a player is easier, as it may begin in the middle.</summary>
    [JsonProperty("shouldCompromiseScoreForFirstLeaderboard")]
    public bool ShouldCompromiseScoreForFirstLeaderboard { get; init; }

    [JsonProperty("isDailyLbEvent")]
    public bool IsDailyLbEvent { get; init; }

    /// <summary>For so long the shown scores of bots stay.</summary>
    [JsonProperty("BotScoreRefreshIntervalInSeconds"), JsonConverter(typeof(Within), 0, 86400)]
    public long BotScoreRefreshIntervalInSeconds { get; init; }

    /// <summary>The player is one of them.</summary>
    [JsonProperty("playersInLeaderboard")]
    public int PlayersInLeaderboard { get; init; } = 10;

    [JsonProperty("steepnessOfCurve")]
    public float SteepnessOfCurve { get; init; } = 2;

    /// <summary>From 1: the place that who plays as expected holds.</summary>
    [JsonProperty("playerStartPos")]
    public int PlayerStartPos { get; init; } = 4;

    /// <summary>By place, from 1.</summary>
    [JsonProperty("RewardsMap")]
    public Dictionary<int, LeaderboardRewardConfig> RewardsMap { get; init; } = [];

    /// <summary>The number of which a score is a multiple.</summary>
    public int DrawMultiple() => Random.Shared.Next(NearestMultipleRangeMin, Math.Max(NearestMultipleRangeMin, NearestMultipleRangeMax));

    /// <summary>The latest window; it may be over.</summary>
    [JsonIgnore]
    public (DateTime Start, DateTime End) StartAndEndAsDateTime
    {
        get
        {
            var (start, end) = LeaderboardConfigUtils.GetPreviousLeaderboardTimestamp(this);
            return (CommonUtil.ConvertTimestampToDateTime(start), CommonUtil.ConvertTimestampToDateTime(end));
        }
    }
}

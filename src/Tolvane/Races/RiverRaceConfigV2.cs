using Newtonsoft.Json;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Items;
using Tolvane.Leaderboards;

namespace Tolvane.Races;

public sealed class RiverRaceConfigV2Asset : VelkoAsset
{
    public const string Key = "RiverRaceConfigV2";

    [JsonProperty("raceConfig", Required = Required.Always)]
    public RiverRaceConfigV2 RaceConfig { get; private set; } = null!;
}

public sealed class RiverRaceConfigV2
{
    /// <summary>Participants, the player included.</summary>
    [JsonProperty("totalRanks")] public int TotalRanks { get; init; }

    [JsonProperty("eventTimings", Required = Required.Always)] public RiverRaceEventTimings EventTimings { get; init; } = null!;

    /// <summary>The first rank's come first.</summary>
    [JsonProperty("rewards")] public List<RewardForRank> Rewards { get; init; } = [];
}

/// <summary>The window of every week in which races can be run.</summary>
public sealed record RiverRaceEventTimings(
    [property: JsonProperty("startTime")] LeaderboardTime StartTime,
    [property: JsonProperty("endTime")] LeaderboardTime EndTime)
{
    /// <summary>Unix seconds of the window that runs, or else of the next one.</summary>
    public (long Start, long End) GetCurrent()
    {
        var (start, end) = (Next(StartTime), Next(EndTime));
        return (CommonUtil.ConvertToTimestamp(start <= end ? start : start.AddDays(-7)), CommonUtil.ConvertToTimestamp(end));
    }

    private static DateTime Next(LeaderboardTime time) =>
        LeaderboardConfigUtils.GetNextOccurrence(time, CommonUtil.GetCurrentTimeDateTime(), isDailyLbEvent: false);
}

public sealed class RewardForRank
{
    [JsonProperty("rewardItems")] public List<InventoryGrantItem> RewardItems { get; init; } = [];
}

/// <summary>Fired when the rewards of a race have been given.</summary>
public readonly record struct GrantedRiverRaceRewardsSignal(IReadOnlyList<InventoryGrantItem> RewardsGranted);

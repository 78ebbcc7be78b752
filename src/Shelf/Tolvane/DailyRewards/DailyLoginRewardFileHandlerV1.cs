/*
 * Keeps one record for each day number, a claim flag with a multiplier, and answers questions
 * about it. Writes replace a record through Change, while reads go to DataModifier.
 */
using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.DailyRewards;

internal sealed class DailyLoginRewardDataObjectV1 : BaseDailyLoginRewardDataObject
{
    /// <summary>By days since the installation.</summary>
    [JsonProperty("rcd")] public Dictionary<int, ClaimRecord> RewardCollectedDays { get; set; } = [];
}

/// <summary>How a day was claimed. Save files use the names.</summary>
internal sealed record ClaimRecord([property: JsonProperty("Item1")] int Multiplier, [property: JsonProperty("Item2")] bool IsCollected);

internal sealed class DailyLoginRewardFileHandlerV1() : FileHandler<DailyLoginRewardDataObjectV1>("dailyLoginRewardV1.dat")
{
    public void SetRewardCollectedDay(int dayNum, bool isCollected, int multiplier) =>
        Change(data => data.RewardCollectedDays[dayNum] = new ClaimRecord(multiplier, isCollected));

    /// <summary>
    /// A day without a record gives null, which fails the pattern and so counts as not collected.
    /// </summary>
    public bool IsRewardCollectedForDay(int dayNum) => DataModifier.RewardCollectedDays.GetValueOrDefault(dayNum) is { IsCollected: true };

    /// <summary>
    /// The check comes first, so the indexer finds its record; a day stored as (3, false) still
    /// gives 1.
    /// </summary>
    public int GetRewardMultiplierForDay(int dayNum) =>
        IsRewardCollectedForDay(dayNum) ? DataModifier.RewardCollectedDays[dayNum].Multiplier : 1;
}

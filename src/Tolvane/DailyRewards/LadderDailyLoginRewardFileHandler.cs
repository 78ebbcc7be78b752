using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.DailyRewards;

/// <summary>What all rewards for coming back remember.</summary>
public abstract class BaseDailyLoginRewardDataObject : DataObject
{
    /// <summary>Unix seconds; 0 for never.</summary>
    [JsonProperty("lastLoginRewardGrantedTimestamp")] public long LastLoginRewardGrantedTimestamp { get; set; }

    /// <summary>Free rewards so far.</summary>
    [JsonProperty("softStreak")] public int SoftStreak { get; set; }
}

public sealed class LadderDailyRewardsDataObject : BaseDailyLoginRewardDataObject
{
    /// <summary>The next rung of today.</summary>
    [JsonProperty("w2ercti")] public int W2eRewardCollectedTodayIndex { get; set; }

    /// <summary>By day of the calendar.</summary>
    [JsonProperty("rcd")] public Dictionary<int, bool> RewardCollectedDays { get; set; } = [];

    /// <summary>Unix seconds of the last new day; 0 for never.</summary>
    [JsonProperty("llts")] public long LastLoginTimestamp { get; set; }
}

public sealed class LadderDailyLoginRewardFileHandler() : FileHandler<LadderDailyRewardsDataObject>("ladderDailyLoginReward.dat");

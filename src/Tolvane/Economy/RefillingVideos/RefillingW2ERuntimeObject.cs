using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Economy.RefillingVideos;

/// <summary>Settings of one counter. Each counter needs a class of its own, since settings are read once for each class.</summary>
public abstract class RefillingW2ERuntimeObject(float coolDownDurationInMins, int totalCount)
{
    /// <summary>Minutes until one view comes back.</summary>
    [JsonProperty("w2e_cooldown_time_mins"), JsonConverter(typeof(Within), 0, 100000)]
    public float CoolDownDurationInMins { get; set; } = coolDownDurationInMins;

    /// <summary>Views of a full counter.</summary>
    [JsonProperty("total_count"), JsonConverter(typeof(Within), 0, 10)]
    public int TotalCount { get; set; } = totalCount;
}

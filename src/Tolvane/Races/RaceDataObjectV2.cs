using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.Races;

/// <summary>The current race, or the last one. Times are Unix seconds, 0 for never.</summary>
public class RaceDataObjectV2 : DataObject
{
    /// <summary>Races started so far.</summary>
    [JsonProperty("id")] public int RaceId { get; set; }

    /// <summary>The standings by participant; the player is 0. Who has changed last stands last.</summary>
    [JsonProperty("rl")] public List<KeyValuePair<int, PlayerData>> RankList { get; set; } = [];

    [JsonProperty("lut")] public long LastUpdateTime { get; set; }

    /// <summary>When the window of the event closes, or has closed.</summary>
    [JsonProperty("ret")] public long RaceEndTime { get; set; }

    [JsonProperty("rst")] public long RaceStartTime { get; set; }

    [JsonProperty("state")] public RaceStateEnum State { get; set; }

    /// <summary>The progress that finishes the race.</summary>
    [JsonProperty("target"), JsonConverter(typeof(Within), 2, 1000)] public int Target { get; set; }
}

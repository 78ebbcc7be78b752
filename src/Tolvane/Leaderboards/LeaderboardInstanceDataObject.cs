using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Leaderboards;

/// <summary>One leaderboard, from its first day until its result was taken.</summary>
public sealed class LeaderboardInstanceDataObject
{
    /// <summary>The record in which it is saved. Who reads it from a file sets it again.</summary>
    [JsonIgnore]
    public DataObject? ParentDataObject { get; set; }

    [JsonProperty("ps")]
    public long PlayerCurrentScore { get; set; }

    [JsonProperty("cfg")]
    public BotLeaderboardConfig Config { get; set; } = new();

    [JsonProperty("bn")]
    public Dictionary<int, string> BotIdToNamesDict { get; set; } = [];

    /// <summary>What each bot has at the end.</summary>
    [JsonProperty("bss")]
    public Dictionary<int, long> BotIdToFinalScoreDict { get; set; } = [];

    /// <summary>From 0.</summary>
    [JsonProperty("llr")]
    public int LastLeaderboardRankSeen { get; set; } = -1;

    [JsonProperty("st")]
    public DateTime StartTime { get; set; }

    [JsonProperty("et")]
    public DateTime EndTime { get; set; }

    public void SetDirty()
    {
        if (ParentDataObject != null)
            ParentDataObject.DirtyBit = true;
    }
}

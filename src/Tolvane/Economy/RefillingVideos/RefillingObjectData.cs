using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Economy.RefillingVideos;

/// <summary>How much of a counter is left.</summary>
internal sealed class RefillingObjectData
{
    [JsonProperty("rn")] public string RuntimeName { get; set; } = "";

    /// <summary>Unix seconds at which the present wait for a view began.</summary>
    [JsonProperty("ftt")] public long FirstTriggerTimestamp { get; set; }

    [JsonProperty("ccnt")]
    public int CurrentCount
    {
        get;
        set => field = Math.Max(0, value);
    }
}

/// <summary>All counters, as "refilling_w2e.txt" holds them.</summary>
internal sealed class RefillingW2EDataObject : DataObject
{
    /// <summary>By runtime name.</summary>
    [JsonProperty("RefillingObjects")] public Dictionary<string, RefillingObjectData> RefillingObjects { get; set; } = [];
}

internal sealed class RefillingW2EFileHandler() : FileHandler<RefillingW2EDataObject>("refilling_w2e.txt")
{
    public Dictionary<string, RefillingObjectData> RefillingObjects => DataModifier.RefillingObjects;

    public void MarkChanged() => Change(_ => { });
}

/*
 * Defines what is saved about bubbles: a count, and the time of the last showing under each key.
 * With OptIn only marked properties are written, under short names that existing files depend on.
 */
using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Mechanics.Bubbles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class BubblePopDataObject : DataObject
{
    /// <summary>By the key of each bubble.</summary>
    [JsonProperty("data")] public Dictionary<string, BubblePopSingleDataObject> Data { get; set; } = [];

    [JsonProperty("bsc")] public int BubbleShownCount { get; set; }
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class BubblePopSingleDataObject
{
    /// <summary>Unix seconds.</summary>
    [JsonProperty("lsts")] public long LastShownTs { get; set; }
}

public sealed class BubblePopFileHandler() : FileHandler<BubblePopDataObject>("bubble.txt");

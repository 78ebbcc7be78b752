/*
 * Keeps the two values from which the ladder's state is worked out: its start and its next step.
 * The short property names are the file format.
 */
using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Mechanics.Ladder;

[JsonObject(MemberSerialization.OptIn)]
internal sealed class TreasureLadderDataObject : DataObject
{
    /// <summary>Unix seconds; 0 before the first time.</summary>
    [JsonProperty("st")] public long StartedTimestamp { get; set; }

    /// <summary>The next step.</summary>
    [JsonProperty("in")] public int CurrentIndex { get; set; }
}

internal sealed class TreasureLadderFileHandler() : FileHandler<TreasureLadderDataObject>("treasureLadder.dat");

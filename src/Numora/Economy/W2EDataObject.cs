using Newtonsoft.Json;
using Tolvane.Data;

namespace Numora.Economy;

/// <summary>What the player has seen of the offers, as "w2e_data.txt" holds it.</summary>
internal sealed class W2EDataObject : DataObject
{
    /// <summary>Offers to skip on the day of <see cref="LastW2ESeenTimeStamp"/>.</summary>
    [JsonProperty("w2eSeenToday")] public int W2ESeenToday { get; set; }

    /// <summary>Unix seconds.</summary>
    [JsonProperty("lastW2ESeenTimeStamp")] public long LastW2ESeenTimeStamp { get; set; }

    /// <summary>Levels completed when multiplying was last offered.</summary>
    [JsonProperty("gatchaLastSeenLvl")] public int GatchaLastSeenLvl { get; set; }
}

internal sealed class W2EFileHandler() : FileHandler<W2EDataObject>("w2e_data.txt")
{
    public W2EDataObject W2EData => DataModifier;
}

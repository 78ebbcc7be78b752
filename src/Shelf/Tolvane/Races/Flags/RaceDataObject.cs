using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Races.Flags;

/// <summary>The current flag race, or the last one. Times are Unix seconds, 0 for never.</summary>
public sealed class RaceDataObject : DataObject
{
    /// <summary>Races started so far.</summary>
    [JsonProperty("id")] public int RaceId { get; set; }

    /// <summary>The score at each rank.</summary>
    [JsonProperty("rd")] public Dictionary<int, int> RankDictionary { get; set; } = [];

    [JsonProperty("rank")] public (int Rank, int Progress) PlayerData { get; set; }

    /// <summary>The player's latest progress.</summary>
    [JsonProperty("lut")] public long LastUpdateTime { get; set; }

    [JsonProperty("rst")] public long RaceStartTime { get; set; }

    [JsonProperty("state")] public RaceStateEnum State { get; set; }

    public override bool IsEncrypted => true;
}

public sealed class RaceFileHandler : EncryptedFileHandler
{
    public override string FileName => "race.dat";

    public override DataObject DataObj => RaceData;

    public RaceDataObject RaceData => (RaceDataObject)(Data ??= new RaceDataObject());
}

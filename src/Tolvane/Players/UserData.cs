using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Players;

/// <summary>Who plays on this installation, and since when.</summary>
public sealed class UserData : DataObject
{
    [JsonProperty("ui")]
    public string UserId { get; set; } = "";

    /// <summary>Unix seconds of the first start.</summary>
    [JsonProperty("ct")]
    public long CreatedTimestamp { get; set; }

    [JsonProperty("gpi")]
    public string GamePlayerId { get; set; } = "";

    [JsonProperty("cpi")]
    public string CrossPromoId { get; set; } = "";

    [JsonProperty("isu")]
    public bool IsSuperUser { get; set; }

    [JsonProperty("sc")]
    public long SessionCount { get; set; }

    [JsonProperty("sct")]
    public long SessionCountToday { get; set; }

    /// <summary>The local midnight to which <see cref="SessionCountToday"/> belongs.</summary>
    [JsonProperty("tst")]
    public long TodayStartTimestamp { get; set; }
}

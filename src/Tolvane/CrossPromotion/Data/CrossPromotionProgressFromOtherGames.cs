using Newtonsoft.Json;

namespace Tolvane.CrossPromotion.Data;

/// <summary>The device's answer to the question for the shared record.</summary>
internal sealed class CrossPromotionProgressFromOtherGames
{
    private static readonly JsonSerializerSettings AsWritten = new() { DateParseHandling = DateParseHandling.None };

    [JsonProperty("lastUpdate")]
    public long LastUpdate { get; set; }

    /// <summary>Null when no game has written it yet.</summary>
    [JsonProperty("crossPromotionData")]
    public CrossPromotionProgress? CrossPromotionData { get; set; }

    [JsonProperty("packageId")]
    public string? PackageIdFromOtherGame { get; set; }

    /// <exception cref="JsonException">This is no such answer.</exception>
    public static CrossPromotionProgressFromOtherGames? Read(string text) =>
        JsonConvert.DeserializeObject<CrossPromotionProgressFromOtherGames>(text, AsWritten);
}

using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Data;

namespace Tolvane.CrossPromotion.Data;

/// <summary>What the maker's games on this device know of each other. Each takes the record, adds to it and hands it back.</summary>
public sealed class CrossPromotionProgress : DataObject
{
    /// <summary>By game id.</summary>
    [JsonProperty("allGamesData")]
    public Dictionary<string, PackageGameData>? AllGamesData { get; set; }

    /// <summary>The game that took the record last.</summary>
    [JsonProperty("gameId")]
    public string? GameId { get; set; }

    /// <summary>The player's id in all games of this device.</summary>
    [JsonProperty("crossPromoId")]
    public string? CrossPromoId { get; set; }

    [JsonProperty("CrossPromoProgressData")]
    public CrossPromoProgressData? CrossPromoProgressData { get; set; }

    /// <inheritdoc cref="SharedObject.AdditionalData"/>
    [JsonExtensionData]
    public IDictionary<string, JToken> AdditionalData { get; set; } = new Dictionary<string, JToken>();
}

using Newtonsoft.Json;

namespace Tolvane.CrossPromotion.Data;

/// <summary>One game of the maker.</summary>
public sealed class GameDetail
{
    [JsonProperty("name")]
    public string Name { get; set; } = "";

    /// <summary>A few words about it; may be empty.</summary>
    [JsonProperty("line")]
    public string Line { get; set; } = "";

    [JsonProperty("packageId")]
    public string PackageId { get; set; } = "";

    /// <summary>Where the game is found in a store; on the desktop the address of its page.</summary>
    [JsonProperty("appStoreId")]
    public string AppStoreId { get; set; } = "";

    /// <summary>Names the game in the links that count clicks.</summary>
    [JsonProperty("attributionId")]
    public string AttributionId { get; set; } = "";

    [JsonProperty("assets")]
    public GameAssets Assets { get; set; } = new();
}

/// <summary>Addresses of a game's pictures and of its film.</summary>
public sealed class GameAssets
{
    [JsonProperty("gameIcon")]
    public string GameIcon { get; set; } = "";

    [JsonProperty("carouselPhone")]
    public string CarouselPhone { get; set; } = "";

    [JsonProperty("carouselTablet")]
    public string CarouselTablet { get; set; } = "";

    /// <summary>May be empty.</summary>
    [JsonProperty("videoLink")]
    public string VideoLink { get; set; } = "";
}

using Newtonsoft.Json;

namespace Tolvane.CrossPromotion.Data;

/// <summary>How far the player is with what the games offer for each other.</summary>
public sealed class CrossPromoProgressData : SharedObject
{
    [JsonProperty("adwall")]
    public AdwallData? AdwallData { get; set; }
}

public sealed class AdwallData : SharedObject
{
    /// <summary>By game id.</summary>
    [JsonProperty("adwallData")]
    public Dictionary<string, AdwallQuestData>? AdwallDict { get; set; }
}

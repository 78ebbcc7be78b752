/*
 * Maps the JSON path from features through adwall to priorities; each step may be null, which
 * leaves AdwallManager with no games to offer.
 */
using Newtonsoft.Json;

namespace Tolvane.CrossPromotion.Data;

/// <summary>What this game recommends.</summary>
public sealed class CrossPromoQuestData
{
    [JsonProperty("features")]
    public XpromoFeatures? Features { get; set; }
}

public sealed class XpromoFeatures
{
    [JsonProperty("adwall")]
    public AdwallFeature? Adwall { get; set; }
}

public sealed class AdwallFeature
{
    /// <summary>Game ids, the best first.</summary>
    [JsonProperty("priorities")]
    public List<string>? Priorities { get; set; }
}

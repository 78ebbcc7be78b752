using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Economy;

/// <summary>Why the player sees no ads, as "adsFree.dat" holds it.</summary>
public sealed class AdsFreeDataObject : DataObject
{
    /// <summary>Unix seconds of the purchase; 0 for none.</summary>
    [JsonProperty("afpt")] public long AdsFreePurchaseTs { get; set; }

    /// <summary>A gift, which can be taken back.</summary>
    [JsonProperty("afr")] public bool AdsFreeRewarded { get; set; }
}

public sealed class AdsFreeDataManager() : FileHandler<AdsFreeDataObject>("adsFree.dat")
{
    public bool IsAdsFree => DataModifier.AdsFreePurchaseTs > 0 || DataModifier.AdsFreeRewarded;
}

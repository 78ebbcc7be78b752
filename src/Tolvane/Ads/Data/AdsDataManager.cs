using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Ads.Data;

/// <summary>What the pace of the ads is reckoned with, as "adsData.txt" holds it. Times are Unix seconds.</summary>
internal sealed class AdsDataObject : DataObject
{
    /// <summary>An ad between two screens was last seen then.</summary>
    [JsonProperty("list")] public long LastInterstitialAdShownTime { get; set; }

    /// <summary>Moves that the player had made by then.</summary>
    [JsonProperty("lism")] public int LastInterstitialAdShownMovesCount { get; set; }

    /// <summary>Films that may still be shown; they come back with time.</summary>
    [JsonProperty("rvrc")] public int RewardedVideoRemainingCount { get; set; }

    /// <summary>A film last earned its reward then.</summary>
    [JsonProperty("lrvst")] public long LastRewardedVideoShownTime { get; set; }

    /// <summary>US dollars that all ads together have brought.</summary>
    [JsonProperty("adsltv")] public double AdsLtv { get; set; }

    /// <summary>Ads between two screens that were ever shown.</summary>
    [JsonProperty("isc")] public long InterstitialSeenCount { get; set; }

    /// <summary>What banners have brought and nobody was told yet.</summary>
    [JsonProperty("brc")] public double BannerRevenueCollected { get; set; }
}

internal sealed class AdsDataManager() : FileHandler<AdsDataObject>("adsData.txt");

using Tolvane.Ads.Data;

namespace Numora.Breaks;

/// <summary>How films, breaks and the strip come to the game. There is none at its start, which would have to wait for it.</summary>
internal static class AdsSettings
{
    public static MultiMediationAdsAsset Asset => new()
    {
        ShouldEnableAds = true,
        EnableAdsFreeOption = true,
        InterstitialRefreshTime = 60,
        BannerRefreshTime = 30,
        FirstMediationSettings = new FirstMediationServiceSettings { ShouldEnable = true, AndroidData = UnitsOf("first") },
        SecondMediationSettings = new SecondMediationServiceSettings { ShouldEnable = true, AndroidData = UnitsOf("second") },
    };

    private static BasePlatformData UnitsOf(string service) => new()
    {
        RewardedAdsKey = [$"{service}_film_1", $"{service}_film_2"],
        InterstitialKey = [$"{service}_break_1", $"{service}_break_2"],
        BannersKey = [$"{service}_strip_1", $"{service}_strip_2"],
    };
}

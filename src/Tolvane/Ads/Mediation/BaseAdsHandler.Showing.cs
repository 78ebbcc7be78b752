/*
 * Loads the units of one ad service, ranks what has loaded and shows it, while the derived handler
 * does the real work through the AdNetwork methods. Nearly everything rests on two pieces of
 * state: DidAdsInitialized, which keeps the service from being called before it has started, and
 * the Data of each AdUnits, which has the units that SetupAds made known. Films and interstitials
 * go through FindToShow and then Show. Banners and app open ads are shown by key, so the caller
 * first asks for the best one and hands its key back.
 */
using Tolvane.Ads.Data;
using Tolvane.Tracking;

namespace Tolvane.Ads.Mediation;

/// <summary>Loading and showing. Of what waits, the ad that pays most comes first.</summary>
internal abstract partial class BaseAdsHandler
{
    public void TryLoadInterstitial()
    {
        if (!DidAdsInitialized)
            return;

        Load(Interstitials);
        Interstitials.LastRequestTimestamp = Now;
    }

    public void LoadRewardedVideo()
    {
        if (DidAdsInitialized)
            Load(RewardedAds);
    }

    public void LoadBannerAds()
    {
        if (!DidAdsInitialized)
            return;

        foreach (var key in Banners.Keys)
            AdNetworkLoad(Banners, key);
    }

    public bool IsItAvailable() => PlatformData.InterstitialKey.Count > 0 && IsAnyReady(Interstitials);

    /// <summary>Asks for one where none is ready.</summary>
    public bool IsRewardedAdReady()
    {
        if (IsAnyReady(RewardedAds))
            return true;

        // The question has a side effect: a "no" asks for a load, so that a later question can be
        // answered with "yes".
        LoadRewardedVideo();
        return false;
    }

    /// <summary>
    /// Films are asked about first, so a missing film is requested even where a waiting
    /// interstitial makes the answer true.
    /// </summary>
    public bool IsVideoAdAvailable() => IsRewardedAdReady() || IsItAvailable();

    public double GetMaximumRvRevenue() => RewardedAds.GetMaximumRevenue();

    public double GetMaximumItRevenue() => Interstitials.GetMaximumRevenue();

    public bool CanShowBannerAd() => DidAdsInitialized && Banners.Data.Count > 0;

    /// <summary>The loaded banner that pays most; where none has loaded, any unit, which goes on showing what it had.</summary>
    public (double Revenue, string Key, bool IsFound) GetHighestRevenueBannerAd()
    {
        if (!CanShowBannerAd())
            return (-1, "", false);

        // CanShowBannerAd has made sure that Count is above zero, so with three units Next gives
        // 0, 1 or 2 and ElementAt finds a key.
        return Banners.FindBest() is { } best
            ? (best.AdInfo.AdRevenue, best.AdInfo.AdUnitId, true)
            : (-1, Banners.Data.Keys.ElementAt(Random.Shared.Next(Banners.Data.Count)), false);
    }

    public void ShowBannerAd(string bannerKey)
    {
        if (!DidAdsInitialized)
            return;

        AdNetworkShow(Banners, bannerKey);
        TrackView(Banners, bannerKey);
    }

    public void HideBannerAd()
    {
        if (!DidAdsInitialized)
            return;

        // Goes through Data, not Keys: InitializeAdTypes ends with this call even for an ads-free
        // player, whose banners were not set up.
        foreach (var key in Banners.Data.Keys)
            AdNetworkHideBanner(key);
    }

    /// <summary>Answers false, and changes nothing, where the service has no unit.</summary>
    public bool ShowRewardedVideo()
    {
        if (!DidAdsInitialized || FindToShow(RewardedAds) is not { } unit)
            return false;

        // The film is taken off the count only after a unit was found. An interstitial shown by
        // TryShowInterstitialAd does not touch this count.
        AdsDataManager.Change(data => data.RewardedVideoRemainingCount--);
        TrackView(RewardedAds, unit.AdInfo.AdUnitId);
        Show(RewardedAds, unit);
        return true;
    }

    /// <inheritdoc cref="ShowRewardedVideo"/>
    public bool TryShowInterstitialAd()
    {
        if (!DidAdsInitialized || FindToShow(Interstitials) is not { } unit)
            return false;

        Show(Interstitials, unit);
        return true;
    }

    /// <summary>This player has been around long enough for an ad at the start.</summary>
    public bool AreAppOpenAdsEnabled() =>
        DidAdsInitialized && CanShowAppOpenAds() && !IsAdsFreeUser()
        && AdsRuntimes.AppOpenAdsEligibleOpens != -1
        && UserDataHandler?.SessionCount >= AdsRuntimes.AppOpenAdsEligibleOpens
        && UserDataHandler.GetDaysSinceInstall() >= AdsRuntimes.AppOpenAdsDiff
        && AdsDataManager.DataModifier.InterstitialSeenCount >= AdsRuntimes.AppOpenAdsInterstitialViews;

    public bool CanShowAppOpenAds() => AppOpenAds.Keys.Count > 0;

    public bool IsAppOpenAdAvailable() => IsAnyReady(AppOpenAds);

    public (double Revenue, string Key) GetMaxRevenueAppOpenAd() =>
        AppOpenAds.FindBest()?.AdInfo is { } best ? (best.AdRevenue, best.AdUnitId) : (-1, "");

    public void ShowAppOpenAd(string appOpenKey)
    {
        // The empty key is what GetMaxRevenueAppOpenAd gives where nothing was found.
        if (!DidAdsInitialized || appOpenKey.Length == 0)
            return;

        ToggleGameAudio(false);
        AdNetworkShow(AppOpenAds, appOpenKey);
    }

    /// <summary>
    /// Where nothing has loaded the first unit is taken, so a "true" from the callers does not
    /// prove that an ad was ready. Null comes back only where Data is empty.
    /// </summary>
    private static AdsData? FindToShow(AdUnits units) => units.FindBest() ?? units.Data.Values.FirstOrDefault();

    private void Load(AdUnits units)
    {
        foreach (var key in units.Data.Keys)
        {
            AdNetworkLoad(units, key);
            TrackRequest(units, key);
        }
    }

    private bool IsAnyReady(AdUnits units) => DidAdsInitialized && units.Data.Keys.Any(key => AdNetworkIsReady(units, key));

    /// <summary>What it brings is counted now, as the service has promised it.</summary>
    private void Show(AdUnits units, AdsData unit)
    {
        ToggleGameAudio(false);
        unit.IsRevenueGranted = true;
        units.Happened?.Invoke(AdStep.RevenuePaid);
        SendILRDTracking(units.Name, unit.AdInfo, unit.AdInfo.AdRevenue);
        AdNetworkShow(units, unit.AdInfo.AdUnitId);
        unit.IsAdShown = true;
    }

    /// <summary>
    /// The last value is the time since this kind last loaded, not this key: loaded at 1000 and
    /// viewed at 1045 gives 45.
    /// </summary>
    private void TrackView(AdUnits units, string key) =>
        Report(AdTrackingK, units, TrackingConstants.TRACK_VIEW, key, Online, $"{Now - units.LastLoadedTimestamp}");
}

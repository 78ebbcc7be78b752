/*
 * Carries the shared ad logic over to a service that is addressed by format and unit id.
 * InitializeAdUnits takes the keys and subscribes, InitializeAdsSDK starts the service, and its
 * Initialized event leads through OnInitialized to InitializeAdTypes, which calls SetupAds for
 * each kind that has keys. From then on events come back through Listen, get the country added and
 * go to OnAdEvent. InitializeMediation has to come before InitializeAdUnits, because its reset
 * removes the subscription made there.
 */
using Tolvane.Ads.Data;
using Tolvane.Common;
using Tolvane.Tracking;

namespace Tolvane.Ads.Mediation;

/// <summary>The service that reports for all units of a kind at once.</summary>
internal sealed class FirstMediationAdsHandler(IFirstAdService service) : BaseAdsHandler
{
    private const string Name = "first_mediation";

    private string _country = "";

    /// <summary>
    /// Both the asset and the runtime settings must agree. Without an asset, as before
    /// InitializeMediation, the answer is false.
    /// </summary>
    public override bool IsMediationActive => AdsAsset is { FirstMediationSettings.ShouldEnable: true } && AdsRuntimes.ShouldEnableFirstMediation;

    public override bool IsFullScreenAdOpen => service.IsFullScreenAdOpen;

    protected override string ILRDTrackingK => "first_ilrd";

    protected override string LTVTrackingK => "first_ltv";

    protected override string EventsTrackingK => Name;

    protected override string AdTrackingK => "ad_tracking_first";

    public override void InitializeAdUnits()
    {
        var settings = AdsAsset!.FirstMediationSettings;
        PlatformData = settings.AndroidData;
        Banners.TakeKeys(PlatformData.BannersKey, AdsRuntimes.FirstMediationAndroidBannerAdUnitIds);
        Interstitials.TakeKeys(PlatformData.InterstitialKey, AdsRuntimes.FirstMediationAndroidInterstitialAdUnitIds);
        RewardedAds.TakeKeys(PlatformData.RewardedAdsKey, AdsRuntimes.FirstMediationAndroidRewardedAdUnitIds);
        AppOpenAds.TakeKeys(PlatformData.AppOpenKey);
        // Subscribed before the service can start, so its answer is not missed. A second call
        // without a reset between would run OnInitialized twice.
        service.Initialized += OnInitialized;
        service.SetSdkKey(settings.SdkKey);
        service.SetUserId(UserDataHandler.GamePlayerId);
    }

    public override void InitializeAdsSDK()
    {
        Track.AddTracking(Name, "init", "pre_start", $"{AdsInitInProgress}", $"{DidAdsInitialized}");
        if (AdsInitInProgress || DidAdsInitialized)
            return;

        // Raised before Initialize, so a second caller is turned away while the start is still
        // under way.
        AdsInitInProgress = true;
        Track.AddTracking(Name, "init", "start");
        service.Initialize();
    }

    public override void UpdateConsentStatus()
    {
        service.HasUserConsent = PrivacyHelper.GetConsentStatus();
        service.DoNotSell = PrivacyHelper.GetDoNotSellDataStatus();
        Dudodu.Log($"consent status a {service.HasUserConsent}");
    }

    public override void ShowTestSuite() => service.ShowMediationDebugger();

    protected override void AdNetworkLoad(AdUnits units, string key) => service.Load(units.Format, key);

    protected override void AdNetworkShow(AdUnits units, string key) => service.Show(units.Format, key);

    protected override bool AdNetworkIsReady(AdUnits units, string key) => service.IsReady(units.Format, key);

    protected override void AdNetworkHideBanner(string key) => service.HideBanner(key);

    /// <summary>Banners load when the next refresh asks for them, unless the service does so by itself.</summary>
    protected override void SetupAds(AdUnits units)
    {
        // Emptied first, so that a repeated setup leaves just the units configured now.
        units.Data.Clear();
        // The listener stands before the first load is asked for, so an early answer is heard too.
        service.Listen(units.Format, happened => OnAdEvent(units.Format, InThisCountry(happened)));
        foreach (var key in units.Keys)
        {
            units.Add(key);
            if (units == Banners)
                CreateBanner(key);
            else
                service.Load(units.Format, key);
            TrackRequest(units, key);
        }

        units.LastRequestTimestamp = CommonUtil.GetCurrentTimestamp();
        if (units == Interstitials)
            TryLoadInterstitial();
    }

    protected override void ResetAdsCallbacks()
    {
        // Removing a handler that was not added does nothing, so this may run before
        // InitializeAdUnits has subscribed.
        service.Initialized -= OnInitialized;
        // Goes through the values of the enum instead of a written list, so a format added later
        // is silenced as well.
        foreach (var format in Enum.GetValues<AdFormat>())
            service.Listen(format, null);
    }

    private void OnInitialized(string country)
    {
        // Set before InitializeAdTypes, as InThisCountry puts it into the events of the ads loaded
        // there. "US" is kept as "us".
        _country = country.ToLowerInvariant();
        var hasConsent = PrivacyHelper.GetConsentStatus();
        // Consent is handed over before InitializeAdTypes, because that call sends the first ad
        // requests.
        service.DoNotSell = PrivacyHelper.GetDoNotSellDataStatus();
        service.HasUserConsent = hasConsent;
        Track.AddTracking(TrackingConstants.TRACK_CONSENT, Name, $"{hasConsent}", "sdk");
        InitializeAdTypes();
    }

    private void CreateBanner(string key)
    {
        service.CreateBanner(key, PlatformData.BannerPosition);
        service.SetBannerExtraParameter(key, "ad_refresh_seconds", "10");
        service.SetBannerPlacement(key, $"placement_{key}");
    }

    /// <summary>The service tells where it is only once.</summary>
    private AdEvent InThisCountry(AdEvent happened) =>
        happened.Ad == null ? happened : happened with { Ad = happened.Ad with { Country = _country } };
}

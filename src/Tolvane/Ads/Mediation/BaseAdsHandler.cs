using Engine.Hosting;
using Tolvane.Ads.Data;
using Tolvane.Common;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Network.Connectivity;
using Tolvane.Players;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Ads.Mediation;

/// <summary>
/// One service that chooses among ads. All that does not depend on the service happens here: what is loaded, which ad
/// pays most, what it brought. Before the service has started nothing loads and nothing can be shown.
/// </summary>
internal abstract partial class BaseAdsHandler
{
    private readonly AdUnits[] _all;
    private NoAdsManager _noAdsManager = null!;
    private float _cachedAudioVolume;
    private bool _isMuted;

    protected BaseAdsHandler() => _all = [Banners, Interstitials, RewardedAds, AppOpenAds];

    public AdUnits Banners { get; } = new(AdFormat.Banner, TrackingConstants.TRACK_BANNER);

    public AdUnits Interstitials { get; } = new(AdFormat.Interstitial, TrackingConstants.TRACK_INTERSTITIAL);

    public AdUnits RewardedAds { get; } = new(AdFormat.Rewarded, TrackingConstants.TRACK_W2E);

    public AdUnits AppOpenAds { get; } = new(AdFormat.AppOpen, "app_open");

    /// <summary>The service is switched on.</summary>
    public abstract bool IsMediationActive { get; }

    /// <summary>An ad of this service covers the whole game now.</summary>
    public abstract bool IsFullScreenAdOpen { get; }

    protected MultiMediationAdsAsset? AdsAsset { get; private set; }

    /// <summary>The configured units.</summary>
    protected BasePlatformData PlatformData { get; set; } = new();

    protected AdsRuntimes AdsRuntimes { get; private set; } = new();

    protected AdsDataManager AdsDataManager { get; private set; } = null!;

    protected PrivacyHelper PrivacyHelper { get; private set; } = null!;

    protected UserDataHandler UserDataHandler { get; private set; } = null!;

    /// <summary>The service has started.</summary>
    protected bool DidAdsInitialized { get; set; }

    protected bool AdsInitInProgress { get; set; }

    /// <summary>The names of this service in telemetry: for revenue, for its sum, for other events, for the life of ads.</summary>
    protected abstract string ILRDTrackingK { get; }

    protected abstract string LTVTrackingK { get; }

    protected abstract string EventsTrackingK { get; }

    protected abstract string AdTrackingK { get; }

    private static long Now => CommonUtil.GetCurrentTimestamp();

    private static string Online => $"{InternetCheck.IsInternetConnected(false)}";

    private AdsManager Owner { get; set; } = null!;

    public void InitializeMediation(MultiMediationAdsAsset asset, AdsRuntimes runtimes, AdsDataManager data, AdsManager owner)
    {
        (AdsAsset, AdsRuntimes, AdsDataManager, Owner) = (asset, runtimes, data, owner);
        _noAdsManager = DependencyProvider.Get<NoAdsManager>();
        PrivacyHelper = DependencyProvider.Get<PrivacyHelper>();
        UserDataHandler = DependencyProvider.Get<UserDataHandler>();
        ResetAdsCallbacks();
    }

    /// <summary>Reads the units and prepares the service without starting it.</summary>
    public abstract void InitializeAdUnits();

    /// <summary>Starts the service, once.</summary>
    public abstract void InitializeAdsSDK();

    /// <summary>Tells the service what the player has agreed to.</summary>
    public abstract void UpdateConsentStatus();

    public abstract void ShowTestSuite();

    /// <summary>Hears no more of the service, not even the end of an ad that is still open.</summary>
    public void Dispose()
    {
        ResetAdsCallbacks();
        ToggleGameAudio(true);
    }

    public bool GetDidAdsInitialized() => DidAdsInitialized;

    /// <summary>Sound belongs to the ad while one covers the game. Who asks twice, or never gets an end, loses nothing.</summary>
    public void ToggleGameAudio(bool isOn)
    {
        var audio = GameHost.Require().Audio;
        if (isOn != _isMuted)
            return;

        _isMuted = !isOn;
        if (isOn)
            audio.MasterVolume = _cachedAudioVolume;
        else
            (_cachedAudioVolume, audio.MasterVolume) = (audio.MasterVolume, 0);
    }

    public void SetLastInterstitialAdShownTime() => AdsDataManager.Change(data => data.LastInterstitialAdShownTime = Now);

    public void SetLastRewardedVideoShownTime() => AdsDataManager.Change(data => data.LastRewardedVideoShownTime = Now);

    protected abstract void AdNetworkLoad(AdUnits units, string key);

    protected abstract void AdNetworkShow(AdUnits units, string key);

    protected abstract bool AdNetworkIsReady(AdUnits units, string key);

    protected abstract void AdNetworkHideBanner(string key);

    /// <summary>Makes the units of a kind known to the service.</summary>
    protected abstract void SetupAds(AdUnits units);

    protected abstract void ResetAdsCallbacks();

    /// <summary>The service has started: its units load from now on.</summary>
    protected void InitializeAdTypes()
    {
        DidAdsInitialized = true;
        var kinds = IsAdsFreeUser() ? [RewardedAds, Interstitials] : new[] { RewardedAds, Interstitials, Banners, AppOpenAds };
        foreach (var units in kinds.Where(units => units.Keys.Count > 0))
            SetupAds(units);
        HideBannerAd();
    }

    protected void TrackRequest(AdUnits units, string key) => Report(AdTrackingK, units, TrackingConstants.TRACK_REQUEST, key, Online);

    private static void Report(string k, AdUnits units, string step, string key, string f, string g = "") =>
        Track.AddTracking(k, units.Name, step, ScreenManager.GetCurrentScreen(), f, g, key);

    private bool IsAdsFreeUser() => AdsAsset is { EnableAdsFreeOption: true } && _noAdsManager.IsAdsFree;
}

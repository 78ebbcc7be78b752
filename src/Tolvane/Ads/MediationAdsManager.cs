/*
 * Prepares the ad services and keeps a list of those that are active. Initialize first loads the
 * saved ad data, then the configuration asset, the runtimes and the handlers, and last attaches
 * the two refresh events, because each step uses what an earlier one has set. Without the asset it
 * stops early and the list stays empty. SDK start and consent changes reach the services through
 * ForEachHandler, which holds them back while ads are off.
 */
using Newtonsoft.Json;
using Tolvane.Ads.Data;
using Tolvane.Ads.Mediation;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Timing;

namespace Tolvane.Ads;

/// <summary>
/// Decides whether an ad may be shown now, and which service shows it. Without its configuration, or with no service
/// switched on, the answer is always no.
/// </summary>
internal sealed partial class MediationAdsManager(IFirstAdService first, ISecondAdService second) : AdsManager
{
    private const string ADS_RUNTIME = "ads_runtime";

    private readonly AdsDataManager _adsDataManager = new();
    private readonly BaseAdsHandler[] _allMediationHandlers = [new FirstMediationAdsHandler(first), new SecondMediationAdsHandler(second)];
    /// <summary>
    /// Filled by Prepare in the order of _allMediationHandlers. That order settles ties in FindBest
    /// and gives the index that ShowTestSuite takes.
    /// </summary>
    private readonly List<BaseAdsHandler> _mediationHandlersToUse = [];
    private MultiMediationAdsAsset? _adsAsset;
    private AdsRuntimes _adsRuntimes = new();
    private NoAdsBuildNumberRuntime _noAdsBuildNumberRuntime = new();
    private ITimedEvent? _itRefreshTimedEvent;
    private ITimedEvent? _bannerRefreshTimedEvent;

    public override List<Type> Dependencies { get; } =
    [
        typeof(AssetProvider), typeof(NoAdsManager), typeof(TimeManager), typeof(GameCallbacksHandler),
        typeof(SignalBus), typeof(PrivacyHelper), typeof(RemoteConfigManager),
    ];

    /// <summary>
    /// Throws while _adsAsset is null, so read it only after Initialize has found the asset. The
    /// refresh events get this manager only after that point.
    /// </summary>
    public int ItRefreshDurationSeconds => _adsAsset!.InterstitialRefreshTime;

    public int BannerRefreshDurationSeconds => _adsAsset!.BannerRefreshTime;

    public override double AdsLtv => Data.AdsLtv;

    private AdsDataObject Data => _adsDataManager.DataModifier;

    private static long Now => CommonUtil.GetCurrentTimestamp();

    private TimeManager Time => Needed<TimeManager>();

    private long TimeSpent => Time.GetTimeSpentInGame();

    private int LevelsCompleted => Needed<GameCallbacksHandler>().GetTotalLevelsCompleted();

    public override async Task Initialize()
    {
        await _adsDataManager.AsyncLoadDataAndRegisterHandler();
        _adsAsset = Needed<AssetProvider>().LoadConfigAssetAsync<MultiMediationAdsAsset>();
        if (_adsAsset == null)
            return;

        // Must run before the loop: it may put a new object into _adsRuntimes, and Prepare hands
        // that object to each handler.
        LoadRuntimes(_adsAsset);
        // One service that fails leaves the ads to the other.
        foreach (var handler in _allMediationHandlers)
            Guard.Run(() => Prepare(handler, _adsAsset));
        SetupTimedEvents();
    }

    public override void InitializeAdsSDK() => ForEachHandler(handler => handler.InitializeAdsSDK());

    public override void UpdateConsentStatus() => ForEachHandler(handler => handler.UpdateConsentStatus());

    public bool AreAdsEnabled() => !HasFailed && _adsAsset is { ShouldEnableAds: true };

    /// <summary>
    /// With the option off, or without the asset, the answer is false and NoAdsManager is not
    /// asked.
    /// </summary>
    public override bool IsAdsFreeUser() => _adsAsset is { EnableAdsFreeOption: true } && Needed<NoAdsManager>().IsAdsFree;

    /// <summary>
    /// The configured list names the builds without ads: with 120 in it, build 120 gets false and
    /// build 121 gets true.
    /// </summary>
    public bool ShouldShowAdsBasedOnBuildNumber() =>
        !_noAdsBuildNumberRuntime.NoAdsAndroidBuildNumber.Contains(CommonUtil.GetBuildVersionCode());

    /// <summary>
    /// The index counts active services only. If just the second one is active, 0 opens its suite
    /// and 1 does nothing.
    /// </summary>
    public override void ShowTestSuite(int mediation) => _mediationHandlersToUse.ElementAtOrDefault(mediation)?.ShowTestSuite();

    public override void Dispose()
    {
        Time.DetachTimedEvent(_bannerRefreshTimedEvent);
        Time.DetachTimedEvent(_itRefreshTimedEvent);
        _mediationHandlersToUse.ForEach(handler => handler.Dispose());
        _adsDataManager.Dispose();
    }

    /// <summary>What cannot be read must not cost the player the films.</summary>
    private void LoadRuntimes(MultiMediationAdsAsset asset)
    {
        _adsRuntimes = asset.DefaultAdsRuntimes;
        var settings = Needed<RemoteConfigManager>();
        Guard.Run(() =>
        {
            // Missing or empty text keeps the defaults, and so does the JSON text null, through
            // the fallback. Malformed text throws before the assignment, which leaves them in
            // place too.
            if (settings.GetRuntimeValue(ADS_RUNTIME) is { Length: > 0 } text)
                _adsRuntimes = JsonConvert.DeserializeObject<AdsRuntimes>(text) ?? _adsRuntimes;
        });
        _noAdsBuildNumberRuntime = settings.GetRemoteConfigData<NoAdsBuildNumberRuntime>();
    }

    private void Prepare(BaseAdsHandler handler, MultiMediationAdsAsset asset)
    {
        handler.InitializeMediation(asset, _adsRuntimes, _adsDataManager, this);
        // An inactive service stays out of the list, so neither FindBest nor ForEachHandler meets
        // it.
        if (!handler.IsMediationActive)
            return;

        _mediationHandlersToUse.Add(handler);
        handler.InitializeAdUnits();
    }

    private void SetupTimedEvents()
    {
        _bannerRefreshTimedEvent = new MediationPeriodicBannerRefresh(this, Time.GetSecondsPassed());
        _itRefreshTimedEvent = new MediationPeriodicItRefresh(this, Time.GetSecondsPassed());
        Time.AttachTimedEvent(_bannerRefreshTimedEvent);
        Time.AttachTimedEvent(_itRefreshTimedEvent);
    }

    private void ForEachHandler(Action<BaseAdsHandler> act)
    {
        // The list alone does not tell whether ads are on: Initialize fills it even where
        // ShouldEnableAds is false.
        if (AreAdsEnabled())
            _mediationHandlersToUse.ForEach(act);
    }

    /// <summary>Of equal ones the first.</summary>
    private BaseAdsHandler FindBest(Func<BaseAdsHandler, double> revenue) => _mediationHandlersToUse.MaxBy(revenue)!;
}

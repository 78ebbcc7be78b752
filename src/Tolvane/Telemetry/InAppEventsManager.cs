/*
 * Initialize loads the record of sent events and the authored asset, lets remote lists replace
 * authored ones, notes the days since install, and then tells the retention and growth events that
 * are due. Event names go through Tell, which starts the sending without waiting for it.
 * TellRevenue stands apart from that start: it works from the ad revenue it is given, with the
 * same asset and day. WhenReady polls WaitForCompletion and yields no manager once the manager has
 * failed.
 */
using System.Globalization;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Services;
using Tolvane.Tracking;

namespace Tolvane.Telemetry;

/// <summary>
/// Tells the outside services what an installation has come to, most of it once only. Anyone may call the static
/// operations at any time: what comes too early waits until the manager and the services are there.
/// </summary>
public sealed partial class InAppEventsManager(IPurchaseHistory store) : BaseManager
{
    /// <summary>Comes before the number of levels that the player has completed.</summary>
    public const string LevelCompleted = "level_completed_";

    private const int LongestWaitInMs = 20 * 60000;

    /// <summary>
    /// Matched exactly: a start on day 8 tells neither retained_7 nor retained_8.
    /// </summary>
    private static readonly int[] RetentionDays = [1, 2, 3, 4, 5, 6, 7, 14, 30, 60, 90, 120, 180, 240, 360];

    private readonly InAppEventsFileHandler _fileHandler = new();
    private InAppEventsAsset? _asset;
    private List<string> _socialEvents = [];
    private List<string> _appServicesEvents = [];
    private List<GameBasedEvents> _growthEvents = [];
    /// <summary>
    /// Days since install as Initialize found them; 0 until then, which is no retention day.
    /// </summary>
    private int _cohortDay;

    public override List<Type> Dependencies { get; } =
    [
        typeof(UserDataHandler), typeof(CommonDataHandler), typeof(AssetProvider), typeof(RemoteConfigManager),
        store.GetType(), typeof(GameCallbacksHandler), typeof(AdsManager),
    ];

    private static InAppEventsManager? Instance => DependencyProvider.TryGetInstance<InAppEventsManager>();

    public override async Task Initialize()
    {
        // Loaded first, because TellGrowth asks it which events have been sent.
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        _asset = Needed<AssetProvider>().LoadConfigAssetAsync<InAppEventsAsset>();
        // Without the asset this start tells nothing, and WaitForCompletion stays false.
        if (_asset == null)
            return;

        Configure(_asset, Needed<RemoteConfigManager>().GetRemoteConfigData<InAppEventsRuntime>());
        _cohortDay = Needed<UserDataHandler>().GetDaysSinceInstall();
        TellReturn();
        TellGrowth();
    }

    public override void Dispose() => _fileHandler.Dispose();

    /// <summary>The manager and the three services are ready.</summary>
    public static bool WaitForCompletion() =>
        Instance?._asset != null
        && DependencyProvider.TryGetInstance<MMPManager>() != null
        && DependencyProvider.TryGetInstance<AppServicesWrapper>() != null
        && DependencyProvider.TryGetInstance<SocialWrapper>() != null;

    /// <summary>Null when the wait was in vain, or would be.</summary>
    private static async Task<InAppEventsManager?> WhenReady() =>
        await CommonUtil.AwaitableWaitForCompletion(() => Instance?.HasFailed == true || WaitForCompletion(), LongestWaitInMs)
        && Instance is { HasFailed: false } manager
            ? manager
            : null;

    /// <summary>
    /// A remote list replaces the authored one whole: a single remote name displaces ten authored
    /// ones, while a null or empty list leaves them. Growth rules have no authored fallback.
    /// </summary>
    private void Configure(InAppEventsAsset asset, InAppEventsRuntime runtime)
    {
        _socialEvents = runtime.SocialEventsToFire is { Count: > 0 } social ? social : asset.SocialEventsToFire;
        _appServicesEvents = runtime.AppServicesEventsToFire is { Count: > 0 } analytics ? analytics : asset.AppServicesEventsToFire;
        _growthEvents = runtime.GameBasedEvents;
    }

    /// <summary>
    /// Day 7 tells retained_7 and played_days_2, day 8 only played_days_2, day 0 nothing.
    /// </summary>
    private void TellReturn()
    {
        if (RetentionDays.Contains(_cohortDay))
            Tell($"retained_{_cohortDay}", TrackingConstants.TRACK_RETENTION);
        if (_cohortDay > 0)
            Tell("played_days_2", TrackingConstants.TRACK_ENGAGEMENT);
    }

    private void TellRevenue(double adsRevenue)
    {
        var reached = AdRevenueLadder.Reached(_asset?.LtvEvents ?? [], adsRevenue).ToList();
        reached.ForEach(step => Tell($"ads_ltv_{step}", TrackingConstants.TRACK_LTV));
        // The count is tested first because it guards both reached[^1] and the asset, which may be
        // null. Both ends of the cohort window are included: on day 3 within it, with 5 as the
        // last step, the name is ads_ltv_d3_5.
        if (reached.Count > 0 && _cohortDay >= _asset!.StartCohortDay && _cohortDay <= _asset.EndCohortDay)
            Tell($"ads_ltv_d{_cohortDay}_{reached[^1]}", TrackingConstants.TRACK_COHORT_LTV);
    }

    private void TellGrowth()
    {
        if (_growthEvents.Count == 0)
            return;

        var levels = Needed<GameCallbacksHandler>().GetTotalLevelsCompleted();
        var purchases = store.GetTotalIapRevenue();
        var ads = Needed<AdsManager>().AdsLtv;
        // The record is asked here because Tell(growth) also adds a tracking row, which would
        // otherwise come again with later starts.
        foreach (var growth in _growthEvents)
            if (growth.IsReached(_cohortDay, levels, purchases, ads) && !_fileHandler.HasSentLifeTimeEvent(growth.EventName!))
                Tell(growth);
    }

    private static void Tell(GameBasedEvents growth)
    {
        Tell(growth.EventName!, TrackingConstants.TRACK_ENGAGEMENT);
        // The row holds the rule's thresholds, not the player's figures; the invariant culture
        // keeps their format independent of the device's language.
        Track.AddTracking(
            TrackingConstants.TRACK_GROWTH_EVENTS,
            TrackingConstants.TRACK_GAME_EVENTS,
            growth.EventName!,
            growth.DaysSinceInstall.ToString(CultureInfo.InvariantCulture),
            growth.PuzzleClearedThreshold.ToString(CultureInfo.InvariantCulture),
            growth.RevenueThreshold.ToString(CultureInfo.InvariantCulture),
            growth.RevenueType.ToString());
    }

    private static void Tell(string name, string type) => SendLifeTimeOnceEvent(name, type).FireAndForgetSafeAsync(Dudodu.Instance);
}

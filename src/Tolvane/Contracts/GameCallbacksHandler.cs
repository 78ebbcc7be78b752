/*
 * Passes questions and banner news on to the game's GameCallbacks. Questions about progress,
 * wallet and login go through Started, which throws until IsInitComplete is true; banner, tracking
 * and store calls do without that check. SetSoftDependencies hooks the ads manager's banner
 * actions to the game's OnBannerShown and OnBannerHidden, and Dispose unhooks them.
 * SendDauTracking gathers several of these answers, with session totals, into telemetry rows.
 */
using System.Numerics;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Items;
using Tolvane.Metrics;
using Tolvane.Tracking;

namespace Tolvane.Contracts;

/// <summary>
/// The library's way to the game. Questions about the player's progress fail until the boot has started it:
/// the game could only guess before.
/// </summary>
public sealed class GameCallbacksHandler(GameCallbacks gameCallbacks) : BaseManager
{
    private AdsManager? _adsManager;

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler), typeof(GameCallbacks)];

    public override List<Type> SoftDependencies { get; } = [typeof(AdsManager)];

    public bool BannerState => gameCallbacks.LastBannerToggleValue;

    private GameCallbacks Started =>
        IsInitComplete ? gameCallbacks : throw new InvalidOperationException("GameCallbacksHandler is not initialized");

    public bool GetIsInitialized() => IsInitComplete;

    public int GetCurrentLevel() => Started.GetCurrentLevel();

    public int GetTotalLevelsCompleted() => Started.GetTotalLevelsCompleted();

    public int GetLatestLevel() => Started.GetLatestLevel();

    public bool IsPayer() => Started.IsPayer();

    public int GetWalletBalance() => Started.GetWalletBalance();

    public string GetLoginDetails() => Started.GetLoginDetails();

    public string GetGameId() => Started.GetGameId();

    public string GetEnvironmentId() => Started.GetEnvironmentId();

    public int GetTotalMovesCount() => Started.GetTotalMovesCount();

    public void OnBannerShown() => gameCallbacks.OnBannerShown();

    public void OnBannerHidden() => gameCallbacks.OnBannerHidden();

    public string GetClassTrackingForLevel() => gameCallbacks.GetClassTrackingForLevel();

    public string GetPhylumTrackingForWorld() => gameCallbacks.GetPhylumTrackingForWorld();

    public string GetCombinedWorldAndLevelTracking() => gameCallbacks.GetCombinedWorldAndLevelTracking();

    public bool IsCurrency(string item) => gameCallbacks.IsCurrency(item);

    public IReadOnlySet<InventoryItemEnum> GetInventoryItems() => gameCallbacks.GetInventoryItems();

    public Vector2? GetReferenceResolution() => gameCallbacks.GetReferenceResolution();

    public string GetStoreUrl() => gameCallbacks.GetStoreUrl();

    public string GetBundleId() => gameCallbacks.GetBundleId();

    public string GetAppStoreId() => gameCallbacks.GetAppStoreId();

    public override void SetSoftDependencies(Dictionary<Type, IManager> dependencies)
    {
        // Lets go of an earlier manager first: a second call with the same one would otherwise
        // subscribe twice, and the game would hear of each banner twice.
        ForgetAds();
        _adsManager = dependencies.Get<AdsManager>();
        _adsManager.OnBannerShownAction += OnBannerShown;
        _adsManager.OnBannerHiddenAction += OnBannerHidden;
    }

    public override void Dispose() => ForgetAds();

    /// <summary>One row for each day of playing, and one that tells where the game came from.</summary>
    /// <param name="isImmediate">Sent at once, under a name of its own.</param>
    public void SendDauTracking(bool isImmediate)
    {
        // Wallet, levels, payer and login go through Started while the arguments are gathered:
        // called too early, this throws before either row is sent.
        Track.AddTracking(
            isImmediate ? TrackingConstants.TRACK_DAU_IMMEDIATE : TrackingConstants.TRACK_DAU,
            GetWalletBalance().ToString(),
            GetTotalLevelsCompleted().ToString(),
            IsPayer().ToString(),
            GetLoginDetails(),
            GetSessionTracking(),
            CommonUtil.Native.IsDarkModeOn() ? "dark" : "light",
            isImmediate);
        Track.AddTracking(TrackingConstants.TRACK_INSTALL_SOURCE, CommonUtil.IsDownloadedFromStore().ToString());
    }

    /// <summary>Sessions and their seconds on the last day of playing before this one.</summary>
    private static string GetSessionTracking()
    {
        var metrics = DependencyProvider.TryGetInstance<PeriodicMetricsDataHandler>();
        var counts = metrics?.GetData(PeriodicMetricPeriodType.Day, PeriodMetricType.SessionCount)?.GetData();
        var lengths = metrics?.GetData(PeriodicMetricPeriodType.Day, PeriodMetricType.SessionLength)?.GetData();
        // The last day on record counts as the current one, so it takes two to have an earlier day
        // to report.
        if (counts is not { Count: > 1 } || lengths == null)
            return "0_0";

        // Takes the last key but one, which relies on the keys being listed from oldest to newest.
        // With days 5, 7 and 8 that is index 1, day 7.
        var day = counts.Keys.ElementAt(counts.Count - 2);
        // If that day holds the counts 2 and 1 and the lengths 300 and 60, this gives 3_360; with
        // no lengths for the day it gives 3_0.
        return $"{counts[day].Sum()}_{lengths.GetValueOrDefault(day, []).Sum()}";
    }

    private void ForgetAds()
    {
        // The field keeps the old manager after unhooking; running this again is harmless, as
        // removing an absent handler does nothing.
        if (_adsManager == null)
            return;
        _adsManager.OnBannerShownAction -= OnBannerShown;
        _adsManager.OnBannerHiddenAction -= OnBannerHidden;
    }
}

/*
 * Answers whether a film, an interstitial or an app open ad may be shown now, and picks the
 * handler whose offer pays most. The CanShow questions for films and interstitials are more than
 * questions: they correct stored times, ask for missing ads and report what stood in the way. The
 * pace comes from _adsRuntimes and the player's history from Data, which is changed only through
 * _adsDataManager. ShowRewardedVideo keeps the running film in _rvInstance, so that a newer
 * request can end it.
 */
using Tolvane.Ads.Data;
using Tolvane.Ads.Requests;
using Tolvane.Contracts;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Ads;

/// <summary>
/// Films for a reward, ads between two screens and the one at the start: whether there may be one now, and the request
/// for it. Every "no" is told with its reasons.
/// </summary>
internal sealed partial class MediationAdsManager
{
    private const string NotLoaded = "not_loaded";

    /// <summary>The film that is being watched.</summary>
    private IRvHandler? _rvInstance;

    public override bool IsRewardDue => _rvInstance != null;

    public override long InterstitialSeenCount() => Data.InterstitialSeenCount;

    public override long GetLastInterstitialShownTime() => Data.LastInterstitialAdShownTime;

    public override long GetLastRewardedVideoShownTime() => Data.LastRewardedVideoShownTime;

    public override bool CanShowInterstitialAd(bool skipCommonRuntimes)
    {
        if (!AreAdsEnabled())
            return false;

        if (IsAdsFreeUser())
        {
            ReportHidden(TrackingConstants.TRACK_INTERSTITIAL, "ads_free");
            return false;
        }

        // Must come before IsTimeForInterstitial, which subtracts the stored times from Now.
        ForgetFuture();
        var isAvailable = _mediationHandlersToUse.Exists(handler => handler.IsItAvailable());
        // skipCommonRuntimes passes over the pace alone. The ads-free check, the build number and
        // a ready ad are still required.
        if (isAvailable && ShouldShowAdsBasedOnBuildNumber() && (skipCommonRuntimes || IsTimeForInterstitial()))
            return true;

        if (!isAvailable)
        {
            TryLoadInterstitial();
            ReportHidden(TrackingConstants.TRACK_INTERSTITIAL, NotLoaded);
        }

        ReportInterstitialReasons();
        return false;
    }

    public void TryLoadInterstitial() => ForEachHandler(handler => handler.TryLoadInterstitial());

    public override IItHandler GetNewItHandler() => new MediationItHandler(FindBest(handler => handler.GetMaximumItRevenue()));

    public override bool CanShowRvAd(bool skipCommonRuntimes)
    {
        if (!AreAdsEnabled())
            return false;

        ForgetFuture();
        // Comes after ForgetFuture, as it counts from the time of the last film, and before the
        // remaining count is read below.
        RefillVideos();
        // The "and" binds tighter than the "or", so skipCommonRuntimes overrides both the time
        // played and the remaining count.
        var isAllowed = skipCommonRuntimes || TimeSpent >= _adsRuntimes.RewardedEngagementTime && Data.RewardedVideoRemainingCount > 0;
        if (!isAllowed)
            ReportVideoReasons();
        // A ready interstitial counts too, since IsVideoAdAvailable accepts either kind. Asked
        // even where the film is not allowed, so that both reasons get reported.
        var isAvailable = _mediationHandlersToUse.Exists(handler => handler.IsVideoAdAvailable());
        if (!isAvailable)
        {
            LoadRewardedVideo();
            ReportHidden(TrackingConstants.TRACK_W2E, NotLoaded);
        }

        return ShouldShowAdsBasedOnBuildNumber() && isAvailable && isAllowed;
    }

    public void LoadRewardedVideo() => ForEachHandler(handler => handler.LoadRewardedVideo());

    /// <exception cref="AdsDisposedException">Somebody has asked for another film meanwhile.</exception>
    public override async Task<bool> ShowRewardedVideo()
    {
        // Ends the film before, whose caller is still waiting and gets the exception.
        _rvInstance?.Dispose();
        // Each handler is ranked by the better of its two kinds. If A offers 0.03 for a film and
        // 0.01 for an interstitial, and B 0.01 and 0.04, then B wins with 0.04.
        var film = new MediationRvHandlerWithItFill(
            FindBest(handler => Math.Max(handler.GetMaximumRvRevenue(), handler.GetMaximumItRevenue())));
        _rvInstance = film;
        try
        {
            // Awaited here instead of handing back the task, so that the finally block runs when
            // the film is over and not as soon as it is asked for.
            return await film.RequestRvWithReward();
        }
        finally
        {
            // A film that was replaced may get here after the new one has been stored, and must
            // not wipe it out.
            if (_rvInstance == film)
                _rvInstance = null;
        }
    }

    public override bool AreAppOpenAdsEnabled() => AreAdsEnabled() && _mediationHandlersToUse.Exists(handler => handler.AreAppOpenAdsEnabled());

    public override bool GetDidAdsInitialized() => AreAdsEnabled() && _mediationHandlersToUse.Exists(handler => handler.GetDidAdsInitialized());

    public override bool IsAppOpenAdAvailable() => AreAdsEnabled() && _mediationHandlersToUse.Exists(handler => handler.IsAppOpenAdAvailable());

    public override bool CanShowAppOpenAds() => AreAdsEnabled() && _mediationHandlersToUse.Exists(handler => handler.CanShowAppOpenAds());

    public override void ShowAppOpenAd()
    {
        if (!IsAppOpenAdAvailable())
            return;

        var best = FindBest(handler => handler.GetMaxRevenueAppOpenAd().Revenue);
        var (revenue, key) = best.GetMaxRevenueAppOpenAd();
        // A revenue of -1 means that no loaded ad was found. An ad that would bring exactly 0 is
        // not shown either.
        if (revenue > 0)
            best.ShowAppOpenAd(key);
    }

    /// <summary>A clock that was ahead must not keep ads, or the player's films, away.</summary>
    private void ForgetFuture()
    {
        // With Now at 1000 and a stored 5000, the time since would be -4000 and the cooldown would
        // last until the clock caught up. Stored as 999, it runs from now on.
        if (Data.LastInterstitialAdShownTime > Now)
            _adsDataManager.Change(data => data.LastInterstitialAdShownTime = Now - 1);
        if (Data.LastRewardedVideoShownTime > Now)
            _adsDataManager.Change(data => data.LastRewardedVideoShownTime = Now - 1);
    }

    private bool IsTimeForInterstitial()
    {
        var (data, pace) = (Data, _adsRuntimes);
        var sinceLast = Now - data.LastInterstitialAdShownTime;
        // Enough moves can stand in for InterstitialCooldownTime, but not for the last two
        // conditions. With limits of 20 moves, 120 for the time and 30 after any video ad, a
        // player with 25 moves after 20 has to wait until 30.
        return (TimeSpent > pace.InterstitialEngagementTime || LevelsCompleted >= pace.InterstitialLevelClears)
            && (MovesSinceInterstitial >= pace.InterstitialCooldownMoves || sinceLast >= pace.InterstitialCooldownTime)
            && Now - data.LastRewardedVideoShownTime >= pace.InterstitialCooldownFromAnyVideoAd
            && sinceLast >= pace.InterstitialCooldownFromAnyVideoAd;
    }

    private int MovesSinceInterstitial => Needed<GameCallbacksHandler>().GetTotalMovesCount() - Data.LastInterstitialAdShownMovesCount;

    /// <summary>Counts from the last film at every question, until all are back.</summary>
    private void RefillVideos()
    {
        // At least 1, so that a cooldown of zero cannot divide by zero. With a cooldown of 600,
        // 1200 since the last film and one left, two come back and three are left.
        var back = (Now - Data.LastRewardedVideoShownTime) / Math.Max(1, _adsRuntimes.RewardedVideoCooldownTime);
        // The upper bound is kept from going below 0, because Math.Clamp throws where the minimum
        // is above the maximum.
        var left = (int)Math.Clamp(Data.RewardedVideoRemainingCount + back, 0, Math.Max(0, _adsRuntimes.RewardedVideoTotalCount));
        if (left != Data.RewardedVideoRemainingCount)
            _adsDataManager.Change(data => data.RewardedVideoRemainingCount = left);
    }

    private void ReportInterstitialReasons()
    {
        var pace = _adsRuntimes;
        // Equal counts as a lack here alone, because IsTimeForInterstitial wants this time
        // exceeded and the other limits only reached.
        ReportLack(TrackingConstants.TRACK_INTERSTITIAL, "time_spent", TimeSpent, pace.InterstitialEngagementTime, orEqual: true);
        ReportLack(TrackingConstants.TRACK_INTERSTITIAL, "level_completed", LevelsCompleted, pace.InterstitialLevelClears);
        ReportLack(TrackingConstants.TRACK_INTERSTITIAL, "moves_count", MovesSinceInterstitial, pace.InterstitialCooldownMoves);
        ReportLack(TrackingConstants.TRACK_INTERSTITIAL, "time_spent", Now - Data.LastInterstitialAdShownTime, pace.InterstitialCooldownTime);
    }

    private void ReportVideoReasons()
    {
        if (Data.RewardedVideoRemainingCount <= 0)
            ReportHidden(TrackingConstants.TRACK_W2E, $"remaining_count-{Data.RewardedVideoRemainingCount}", $"remaining_count-{_adsRuntimes.RewardedVideoTotalCount}");
        // Equal is enough here, as in CanShowRvAd.
        ReportLack(TrackingConstants.TRACK_W2E, "time_spent", TimeSpent, _adsRuntimes.RewardedEngagementTime);
    }

    private static void ReportLack(string kind, string what, long have, long need, bool orEqual = false)
    {
        // With 300 of 300 nothing is reported, unless orEqual is set; then "time_spent-300" goes
        // out as both what there is and what is needed.
        if (have < need || orEqual && have == need)
            ReportHidden(kind, $"{what}-{have}", $"{what}-{need}");
    }

    private static void ReportHidden(string kind, string f, string g = "") =>
        Track.AddTracking("ad_tracking_first", kind, TrackingConstants.TRACK_HIDDEN, ScreenManager.GetCurrentScreen(), f, g);
}

/*
 * Decides whether a banner may be on screen and which handler supplies it. ShowBannerAd is the
 * entry: it hides the banner where the player pays for no ads or has not played enough, and
 * otherwise lets ShowBestBanner compare the offers of all handlers in use. LoadBannerAds asks for
 * fresh banners and then shows the best again, unless HoldBanner still protects the one that came
 * last.
 */
using Engine.Hosting;
using Engine.Timing;
using Tolvane.Ads.Data;
using Tolvane.Common;
using Tolvane.Common.Platform;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Ads;

/// <summary>The banner: the best there is, on every screen, once the player has played for a while.</summary>
internal sealed partial class MediationAdsManager
{
    private const float HoldSeconds = 3;

    /// <summary>A banner that has just come stays for a moment.</summary>
    private bool _shouldHoldBannerAdRefresh;

    public override AdPosition GetBannerPosition() => _adsAsset?.FirstMediationSettings.AndroidData.BannerPosition ?? AdPosition.BOTTOM;

    /// <summary>
    /// Without an asset the height is 0. The wide stage is asked about first, so a tablet with a
    /// wide stage gets the wide height.
    /// </summary>
    public override float GetBannerHeight() =>
        _adsAsset == null ? 0
        : GameHost.Require().Stage.IsWide ? _adsAsset.BannerHeightWide
        : TabletUtils.IsTablet ? _adsAsset.BannerHeightTab : _adsAsset.BannerHeight;

    /// <summary>
    /// Time or levels is enough, but time must be exceeded while levels need only be reached. With
    /// limits of 300 and 5, a player at 300 with 4 levels gets none; 301, or a fifth level, brings
    /// it.
    /// </summary>
    public override bool CanShowBannerAd() => ShouldShowAdsBasedOnBuildNumber()
        && (TimeSpent > _adsRuntimes.BannerEngagementTime || LevelsCompleted >= _adsRuntimes.BannerLevelClears);

    public override void ShowBannerAd()
    {
        if (!AreAdsEnabled())
            return;

        if (IsAdsFreeUser())
            HideBannerAd("no_ads");
        else if (!CanShowBannerAd())
            HideBannerAd(TrackingConstants.TRACK_AD_CONDITIONS_NOT_MET);
        else
            ShowBestBanner();
    }

    public override void HideBannerAd(string source)
    {
        if (!AreAdsEnabled())
            return;

        _mediationHandlersToUse.ForEach(handler => handler.HideBannerAd());
        OnBannerHidden();
        // At most one lack is reported, time before levels. The equal case counts as a lack, to
        // match CanShowBannerAd.
        if (TimeSpent <= _adsRuntimes.BannerEngagementTime)
            ReportMissing("time_spent", TimeSpent, _adsRuntimes.BannerEngagementTime);
        else if (LevelsCompleted < _adsRuntimes.BannerLevelClears)
            ReportMissing("level_completed", LevelsCompleted, _adsRuntimes.BannerLevelClears);
    }

    public void LoadBannerAds()
    {
        if (!AreAdsEnabled())
            return;

        _mediationHandlersToUse.ForEach(handler => handler.LoadBannerAds());
        if (!_shouldHoldBannerAdRefresh)
            ShowBannerAd();
    }

    public override void OnBannerShown()
    {
        OnBannerShownAction?.Invoke();
        Needed<SignalBus>().Fire(new OnBannerShownSignal());
    }

    private static void ReportMissing(string what, long have, long need) => Track.AddTracking(
        TrackingConstants.TRACK_AD_TRACKING_GEN, TrackingConstants.TRACK_BANNER, TrackingConstants.TRACK_HIDDEN,
        ScreenManager.GetCurrentScreen(), $"{what}-{have}", $"{what}-{need}");

    private void OnBannerHidden()
    {
        OnBannerHiddenAction?.Invoke();
        Needed<SignalBus>().Fire(new OnBannerHiddenSignal());
    }

    /// <summary>Equal ones take turns: the order is another one each time.</summary>
    private void ShowBestBanner()
    {
        // A copy, so that the shuffle leaves the shared list in its order.
        var handlers = _mediationHandlersToUse.ToArray();
        Random.Shared.Shuffle(handlers);
        // The sort is stable, so among equal offers the shuffled order decides. A loaded banner
        // goes before any that was not found, whatever it pays.
        var best = handlers
            .Select(handler => (Handler: handler, Banner: handler.GetHighestRevenueBannerAd()))
            .OrderByDescending(offer => offer.Banner.IsFound).ThenByDescending(offer => offer.Banner.Revenue)
            .FirstOrDefault();
        // With no handlers the default tuple has a null Handler, which is tested first because its
        // Key is null too. An empty key means that the handler had no banner to offer.
        if (best.Handler == null || best.Banner.Key.Length == 0)
            return;

        // Hides the winner as well, so that no second banner is left when it is shown.
        foreach (var other in handlers)
            other.HideBannerAd();
        best.Handler.ShowBannerAd(best.Banner.Key);
        if (IsBannerAdLoaded)
            OnBannerShownAction?.Invoke();
        // A banner that was not found starts no hold, so the next LoadBannerAds may replace it at
        // once.
        if (best.Banner.IsFound)
            HoldBanner().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task HoldBanner()
    {
        // Runs before the first await, so the flag is already up when ShowBestBanner returns.
        _shouldHoldBannerAdRefresh = true;
        await Delay.Real(HoldSeconds);
        _shouldHoldBannerAdRefresh = false;
    }
}

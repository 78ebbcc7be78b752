/*
 * Stands in for the ad service with no real ads: properties set from outside decide what is on
 * offer, how long a video lasts and whether it counts as watched. The object is its own
 * interstitial handler, so both kinds of ad are counted here.
 */
using Tolvane.Common;
using Tolvane.Contracts;

namespace Playtest;

/// <summary>Ads that are there when told to, and that nobody has to watch.</summary>
internal sealed class PretendedAds : AdsManager, IItHandler
{
    public bool HasVideos { get; set; }

    public bool IsWatched { get; set; } = true;

    /// <summary>A video lasts until this ends.</summary>
    public Task Showing { get; set; } = Task.CompletedTask;

    public int Videos { get; private set; }

    public bool HasInterstitials { get; set; }

    public int Interstitials { get; private set; }

    public long LastInterstitial { get; set; }

    public long LastVideo { get; set; }

    public override bool CanShowRvAd(bool skipCommonRuntimes) => HasVideos;

    public override async Task<bool> ShowRewardedVideo()
    {
        // Counted before the wait, so a video that is still showing is already included.
        Videos++;
        await Showing;
        return IsWatched;
    }

    public override bool CanShowInterstitialAd(bool skipCommonRuntimes) => HasInterstitials;

    public override IItHandler GetNewItHandler() => this;

    public Task<bool> RequestIt()
    {
        Interstitials++;
        // Only interstitials stamp their time here; LastVideo keeps whatever was set from outside.
        LastInterstitial = CommonUtil.GetCurrentTimestamp();
        return Task.FromResult(true);
    }

    public override long GetLastInterstitialShownTime() => LastInterstitial;

    public override long GetLastRewardedVideoShownTime() => LastVideo;
}

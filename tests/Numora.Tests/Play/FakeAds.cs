/*
 * Stands in for the ads of the game: a test sets whether videos and interstitials are on offer and
 * whether a video counts as watched, and reads how many were asked for. It is its own interstitial
 * handler, so both kinds are counted in one object.
 */
using Tolvane.Common;
using Tolvane.Contracts;

namespace Numora.Tests.Play;

/// <summary>Ads that are always there, or never, and never seen by anybody.</summary>
internal sealed class FakeAds : AdsManager, IItHandler
{
    public bool HasVideos { get; set; }

    public bool IsWatched { get; set; } = true;

    public int Videos { get; private set; }

    public bool HasInterstitials { get; set; }

    public int Interstitials { get; private set; }

    public long LastInterstitial { get; set; }

    public long LastVideo { get; set; }

    /// <summary>
    /// The flag is ignored, so no waiting time between ads gets in the way of a test.
    /// </summary>
    public override bool CanShowRvAd(bool skipCommonRuntimes) => HasVideos;

    public override Task<bool> ShowRewardedVideo()
    {
        // Counted even when IsWatched is false, so the number tells of films started, not of
        // rewards earned.
        Videos++;
        return Task.FromResult(IsWatched);
    }

    public override bool CanShowInterstitialAd(bool skipCommonRuntimes) => HasInterstitials;

    public override IItHandler GetNewItHandler() => this;

    public Task<bool> RequestIt()
    {
        Interstitials++;
        LastInterstitial = CommonUtil.GetCurrentTimestamp();
        return Task.FromResult(true);
    }

    public override long GetLastInterstitialShownTime() => LastInterstitial;

    public override long GetLastRewardedVideoShownTime() => LastVideo;
}

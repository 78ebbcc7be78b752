/*
 * Checks when an interstitial may be shown at the start or end of a level. The constructor binds
 * pretended ads in place of the real manager, so the test sets the times of the last ad and video
 * and counts what was shown. Recorded tracking rows show whether the attempt was reported.
 */
using Numora.Board;
using Numora.Play.Ads;
using Numora.Tests.Progress;
using Playtest;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Tests;

namespace Numora.Tests.Play;

public sealed class InterstitialPacingTests : ProgressRun
{
    private readonly PretendedAds _ads = new() { HasInterstitials = true };
    private readonly RecordedTracks _tracks;

    public InterstitialPacingTests()
    {
        _tracks = new RecordedTracks();
        DependencyProvider.BindInstance<AdsManager>(_ads);
    }

    [Theory]
    [InlineData(0, 120)]
    [InlineData(1, 90)]
    [InlineData(2, 90)]
    [InlineData(3, 60)]
    [InlineData(4, 60)]
    [InlineData(30, 60)]
    public void The_pace_quickens_with_the_days(int days, int seconds) =>
        Assert.Equal(seconds, new InterstitialRuntimes().GetCooldown(days));

    /// <param name="levels">Completed.</param>
    /// <param name="sinceAd">Seconds since the last one.</param>
    /// <param name="sinceVideo">Seconds since the last rewarded video.</param>
    /// <param name="isOwed">A level was solved since the last one.</param>
    [Theory]
    [InlineData(true, 39, 1000, 1000, true, false)]
    [InlineData(true, 40, 1000, 1000, false, true)]
    [InlineData(true, 40, 119, 1000, true, false)]
    [InlineData(true, 40, 120, 60, false, false)]
    [InlineData(true, 40, 120, 60, true, true)]
    [InlineData(true, 40, 1000, 90, false, false)]
    [InlineData(true, 40, 1000, 91, false, true)]
    [InlineData(false, 14, 1000, 1000, true, false)]
    [InlineData(false, 15, 120, 1, false, true)]
    public async Task An_ad_waits_for_its_turn(bool isLevelStart, int levels, int sinceAd, int sinceVideo, bool isOwed, bool isShown)
    {
        // The cases sit on the limits. A level start needs 40 levels and 120 seconds since the
        // last ad, an end 15 levels. After a video, 90 seconds are too few and 91 enough, but an
        // owed ad comes after 60, and a level's end does not wait for the video at all.
        Player.SetLevelIndex(levels, LevelMode.Relax);
        Player.SetShouldShowITOnLevelStart(isOwed);
        var now = CommonUtil.GetCurrentTimestamp();
        (_ads.LastInterstitial, _ads.LastVideo) = (now - sinceAd, now - sinceVideo);

        var pacing = new InterstitialPacing(new InterstitialRuntimes(), () => "here");
        Assert.Equal(isShown ? 1 : 0, await pacing.TryShow(isLevelStart));
        Assert.Equal(isShown ? 1 : 0, _ads.Interstitials);
        // A debt outlives a refusal and is cleared once the ad has been shown.
        Assert.Equal(isOwed && !isShown, Player.GetShouldShowITOnLevelStart());
        // A level start writes one row even when no ad comes, with 0_1 instead of 1_1; a level's
        // end writes none.
        var rows = _tracks.Rows.Where(row => row.StartsWith("it_trigger", StringComparison.Ordinal)).ToList();
        Assert.Equal(isLevelStart ? 1 : 0, rows.Count);
        Assert.All(rows, row => Assert.Contains(isShown ? " 1_1 " : " 0_1 ", row));
    }
}

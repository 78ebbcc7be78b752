/*
 * Checks the limits that decide whether a break, a film or a banner may be shown, and the
 * telemetry that names the limit when one may not. Open builds a run with the pace below, a given
 * progress and three priced units, then clears the rows so that a test sees just its own. Seen and
 * Watch play real ads to the end, so the cooldowns rest on what the manager itself recorded, and
 * the tests then move the clock around those times.
 */
using Tolvane.Ads.Data;
using Tolvane.Ads.Mediation;
using Tolvane.Core;
using Tolvane.Economy;

namespace Tolvane.Tests.Ads;

/// <summary>When there may be an ad, and what is told when there may not.</summary>
public sealed class AdsPaceTests
{
    /// <summary>
    /// Makes Seen return without playing an ad, so the manager has no earlier one on record.
    /// </summary>
    private const int Never = -1;

    /// <summary>The pace that ships.</summary>
    private static AdsRuntimes Pace => new()
    {
        BannerEngagementTime = 3600,
        BannerLevelClears = 10,
        InterstitialEngagementTime = 3600,
        InterstitialLevelClears = 15,
        InterstitialCooldownTime = 480,
        InterstitialCooldownFromAnyVideoAd = 60,
        RewardedVideoCooldownTime = 600,
        RewardedVideoTotalCount = 3,
        RewardedEngagementTime = 30,
    };

    /// <param name="played">Seconds.</param>
    /// <param name="sinceBreak">Seconds since the last one; so the next.</param>
    /// <param name="isPacedByCaller">Levels have a pace of their own, duels have not.</param>
    /// <param name="reason">The end of a row that names it; empty where there is none.</param>
    [Theory]
    [InlineData(100, 15, Never, Never, false, true, "")]
    [InlineData(3601, 0, Never, Never, false, true, "")]
    [InlineData(3600, 14, Never, Never, false, false, "time_spent-3600 time_spent-3600")]
    [InlineData(3600, 14, Never, Never, true, true, "")]
    [InlineData(100, 15, 479, Never, false, false, "time_spent-479 time_spent-480")]
    [InlineData(100, 15, 480, Never, false, true, "")]
    [InlineData(100, 15, Never, 59, false, false, "")]
    [InlineData(100, 15, Never, 60, false, true, "")]
    [InlineData(100, 15, 20, 20, true, true, "")]
    public void Breaks(long played, int levels, int sinceBreak, int sinceFilm, bool isPacedByCaller, bool isAllowed, string reason)
    {
        // Either more than 3600 seconds played or at least 15 levels will do: 3601 with 0 passes,
        // 3600 with 14 does not. After a break 480 seconds must pass and after a film 60, both
        // inclusive. A caller with a pace of its own skips these limits.
        using var run = Open(played, levels);
        Seen(run, "break", sinceBreak);
        // The film comes second and moves the clock again, so with 20 and 20 the break ends up
        // about 40 seconds back.
        Seen(run, "film", sinceFilm);
        run.Rows.Clear();
        Assert.Equal(isAllowed, run.Manager.CanShowInterstitialAd(isPacedByCaller));
        // Any text ends with an empty one, hence the second test of the length. With an empty
        // reason both sides are false whatever rows there are, and the case checks the permission
        // alone.
        Assert.Equal(reason.Length > 0, run.Rows.Exists(row => row.StartsWith("ad_tracking_first interstitial hidden", StringComparison.Ordinal)
            && reason.Length > 0 && row.EndsWith(reason, StringComparison.Ordinal)));

        // Freedom from ads outranks the rest, even a caller with its own pace.
        DependencyProvider.Get<NoAdsManager>().SetAdsFreeRewarded(true);
        Assert.False(run.Manager.CanShowInterstitialAd(isPacedByCaller));
    }

    [Theory]
    [InlineData(3600, 9, false)]
    [InlineData(3601, 9, true)]
    [InlineData(0, 10, true)]
    public void The_strip(long played, int levels, bool isAllowed)
    {
        // As with breaks, time must be exceeded while levels need only be reached: 3600 seconds
        // with 9 levels are refused, 3601 seconds or 10 levels pass.
        using var run = Open(played, levels);
        Assert.Equal(isAllowed, run.Manager.CanShowBannerAd());
        // Called even when refused: ShowBannerAd has to hold to the limits itself, and a refusal
        // leaves a row that says the banner was hidden.
        run.Manager.ShowBannerAd();
        Assert.Equal(isAllowed, run.Service.Shown.Contains("strip"));
        Assert.NotEqual(isAllowed, run.Rows.Exists(row => row.Contains("banner hidden", StringComparison.Ordinal)));
    }

    [Fact]
    public void Films_run_out_and_come_back_with_time()
    {
        // Thirty seconds played just meet RewardedEngagementTime, which unlike the time for breaks
        // is inclusive; 29 are refused at the end.
        using var run = Open(30, 0);
        for (var film = 0; film < 3; film++)
        {
            Assert.True(run.Manager.CanShowRvAd(false));
            Watch(run);
        }

        // The three films of RewardedVideoTotalCount are used up. The refusal names what is left
        // and the total, and passing true lifts this limit.
        Assert.False(run.Manager.CanShowRvAd(false));
        Assert.Contains(run.Rows, row => row.EndsWith("remaining_count-0 remaining_count-3", StringComparison.Ordinal));
        Assert.True(run.Manager.CanShowRvAd(true));
        // RewardedVideoCooldownTime is 600 seconds, after which films are allowed again.
        run.Game.Headless.SkipTo(run.Game.Time.Now.AddSeconds(600));
        Assert.True(run.Manager.CanShowRvAd(false));

        run.SecondsPlayed = 29;
        Assert.False(run.Manager.CanShowRvAd(false));
    }

    [Fact]
    public void A_clock_that_was_ahead_keeps_nothing_away()
    {
        using var run = Open(0, 20);
        run.Game.Time.Now = run.Game.Time.Now.AddDays(3);
        Seen(run, "break", 0);
        run.Game.Time.Now = run.Game.Time.Now.AddDays(-3);
        // The recorded break now lies three days ahead. The answer to this call is left open; what
        // matters is that 480 seconds later, the usual cooldown, a break is allowed instead of
        // after three days.
        run.Manager.CanShowInterstitialAd(false);
        run.Game.Time.Now = run.Game.Time.Now.AddSeconds(480);
        Assert.True(run.Manager.CanShowInterstitialAd(false));
    }

    [Fact]
    public void What_a_strip_brings_is_told_in_sums()
    {
        using var run = Open(0, 20);
        for (var time = 0; time < 3; time++)
        {
            // Checked before each payment, so neither 0.0004 nor 0.0008 may have been told yet;
            // the third payment brings the sum to 0.0012 and with it the row.
            Assert.DoesNotContain(run.Rows, row => row.StartsWith("first_ilrd", StringComparison.Ordinal));
            run.Service.Tell(AdFormat.Banner, "strip", AdStep.RevenuePaid);
            run.Game.Advance(0.1);
        }

        Assert.Contains(run.Rows, row => row.StartsWith("first_ilrd de banner strip", StringComparison.Ordinal) && row.EndsWith(" 0.0012000000", StringComparison.Ordinal));
    }

    [Fact]
    public void Without_consent_nothing_has_started_and_nothing_is_promised()
    {
        // Not made by Open, which would start the service. The prices are set and the default
        // progress of 100000 seconds and 100 levels exceeds the pace, so only the missing start
        // can be the reason for the refusals.
        using var run = new AdsRun(runtimes: Pace);
        run.Service.Revenues["film1"] = run.Service.Revenues["break1"] = 1;
        Assert.Equal((false, false, 0), (run.Manager.CanShowRvAd(true), run.Manager.CanShowInterstitialAd(true), run.Service.Starts));
    }

    private static AdsRun Open(long played, int levels)
    {
        var run = new AdsRun(runtimes: Pace) { SecondsPlayed = played, Levels = levels };
        foreach (var (unit, revenue) in new[] { ("film1", 0.02), ("break1", 0.01), ("strip", 0.0004) })
            run.Service.Revenues[unit] = revenue;
        run.Start();
        run.Manager.LoadBannerAds();
        run.Game.Advance(0.1);
        // Starting and loading leave rows and perhaps shown units behind, which would blur what
        // the tests look for.
        run.Rows.Clear();
        run.Service.Shown.Clear();
        return run;
    }

    private static void Seen(AdsRun run, string what, int secondsAgo)
    {
        if (secondsAgo == Never)
            return;

        if (what == "film")
        {
            Watch(run);
        }
        else
        {
            var request = run.Manager.GetNewItHandler().RequestIt();
            run.Service.Tell(AdFormat.Interstitial, "break1", AdStep.Hidden);
            run.Game.Headless.Finish(request);
        }

        run.Game.Advance(0.1);
        // The clock is set from the manager's own record in whole seconds, not from when the
        // request was made, so that limits such as 479 and 480 are met exactly.
        run.Game.Time.Now = DateTimeOffset.FromUnixTimeSeconds(
            (what == "film" ? run.Manager.GetLastRewardedVideoShownTime() : run.Manager.GetLastInterstitialShownTime()) + secondsAgo);
    }

    private static void Watch(AdsRun run)
    {
        var film = run.Manager.ShowRewardedVideo();
        run.Service.Tell(AdFormat.Rewarded, "film1", AdStep.RewardGranted);
        run.Game.Headless.Finish(film);
        // Showing film1 unloads it, and no other film has a price; this moment leaves room to load
        // it again before the next request.
        run.Game.Advance(0.1);
    }
}

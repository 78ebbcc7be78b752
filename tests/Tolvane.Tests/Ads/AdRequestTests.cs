/*
 * Plays ad requests through the real manager against a scripted service and checks the answer, the
 * sound and the telemetry. Load prices the units and starts the service, a request shows the one
 * that pays best, Advance lets time pass while it is open, Tell reports what the service says has
 * happened, and Finish takes the answer. The base class is abstract, so xUnit runs its tests
 * through the two derived classes, once for each service.
 */
using Tolvane.Ads.Data;
using Tolvane.Ads.Mediation;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;

namespace Tolvane.Tests.Ads;

/// <summary>What both services have to come to, whatever their manners.</summary>
public abstract class AdRequestTests(bool usesSecond) : IDisposable
{
    private readonly AdsRun _run = new(usesSecond);

    private float Volume => _run.Game.Host.Audio.MasterVolume;

    /// <summary>
    /// Without RewardGranted the time on screen decides: closed after 9 seconds earns nothing,
    /// closed after 16 does. A display that failed after 1 second earns nothing either.
    /// </summary>
    [Theory]
    [InlineData(10, AdStep.RewardGranted, true)]
    [InlineData(9, AdStep.Hidden, false)]
    [InlineData(16, AdStep.Hidden, true)]
    [InlineData(1, AdStep.DisplayFailed, false)]
    public void A_film_earns_its_reward_by_its_end_or_by_time(double seconds, AdStep end, bool isEarned)
    {
        _run.Game.Host.Audio.MasterVolume = 0.7f;
        // Both films load, and film2 is shown because 0.05 is more than 0.02.
        Load(("film1", 0.02), ("film2", 0.05));
        Assert.True(_run.Manager.CanShowRvAd(false));
        var film = _run.Manager.ShowRewardedVideo();
        Assert.Equal(("film2", 0), (_run.Service.Shown.Single(), Volume));
        Assert.Contains(_run.Rows, row => row.EndsWith("de w2e film2 test_network exact 0.0500000000", StringComparison.Ordinal));

        _run.Game.Advance(seconds);
        _run.Service.Tell(AdFormat.Rewarded, "film2", end);
        // Closing follows the deciding event, and in two cases repeats it; the answer and the sum
        // below must not change by that.
        _run.Service.Tell(AdFormat.Rewarded, "film2", AdStep.Hidden);
        var answer = _run.Game.Headless.Finish(film);
        _run.Game.Advance(0.1);
        Assert.Equal((isEarned, 0.7f), (answer, Volume));
        Assert.Equal(isEarned, _run.Manager.GetLastRewardedVideoShownTime() > 0);
        // The revenue counts once in each case, even where no reward was earned.
        Assert.Equal(0.05, _run.Manager.AdsLtv, 6);
    }

    /// <summary>
    /// A failed display still counts as seen when it comes late: 0.5 seconds are too few, 6 are
    /// enough.
    /// </summary>
    [Theory]
    [InlineData(2, AdStep.Hidden, true)]
    [InlineData(0.5, AdStep.DisplayFailed, false)]
    [InlineData(6, AdStep.DisplayFailed, true)]
    public void A_break_that_was_closed_or_long_enough_was_seen(double seconds, AdStep end, bool isSeen)
    {
        Load(("break1", 0.01));
        Assert.True(_run.Manager.CanShowInterstitialAd(false));
        var request = _run.Manager.GetNewItHandler().RequestIt();
        _run.Game.Advance(seconds);
        _run.Service.Tell(AdFormat.Interstitial, "break1", end);
        var answer = _run.Game.Headless.Finish(request);
        Assert.Equal((isSeen, isSeen, 1f), (answer, _run.Manager.GetLastInterstitialShownTime() > 0, Volume));
    }

    [Fact]
    public void A_break_that_pays_more_stands_in_for_a_film()
    {
        // The break's 0.03 beats the film's 0.02, so the request for a film shows break2. Closing
        // it after one second earns the reward, which a film closed after 9 seconds does not.
        Load(("film1", 0.02), ("break2", 0.03));
        var film = _run.Manager.ShowRewardedVideo();
        _run.Game.Advance(1);
        _run.Service.Tell(AdFormat.Interstitial, "break2", AdStep.Hidden);
        Assert.True(_run.Game.Headless.Finish(film));
        Assert.Equal(["break2"], _run.Service.Shown);
        Assert.Contains("ad_tracking_first w2e back 0.0200000000 0.0300000000", _run.Rows);
    }

    [Fact]
    public void A_second_film_takes_the_place_of_the_first()
    {
        // The first request takes film1, which is then no longer loaded, so the second gets film2.
        // The first one's task ends with an exception instead of an answer.
        Load(("film1", 0.02), ("film2", 0.01));
        var first = _run.Manager.ShowRewardedVideo();
        var second = _run.Manager.ShowRewardedVideo();
        Assert.Throws<AdsDisposedException>(() => _run.Game.Headless.Finish(first));
        _run.Service.Tell(AdFormat.Rewarded, "film2", AdStep.RewardGranted);
        Assert.True(_run.Game.Headless.Finish(second));
    }

    /// <summary>A film that goes on behind a minimised window is not lost; one that is gone keeps nobody waiting.</summary>
    [Theory]
    [InlineData(true, 10, true)]
    [InlineData(false, 3.5, false)]
    public void Coming_back_to_a_film(bool isStillOpen, double seconds, bool isEarned)
    {
        var life = DependencyProvider.Get<OrrinLifeCycleHandler>();
        Load(("film1", 0.02));
        var film = _run.Manager.ShowRewardedVideo();
        _run.Service.IsFullScreenAdOpen = isStillOpen;
        life.DoOnApplicationPause(true);
        _run.Game.Advance(1);
        life.DoOnApplicationPause(false);
        // With the film still open, ten seconds after the return must leave the request pending.
        // With the film gone, it must end by itself within 3.5 seconds, without an event from the
        // service.
        if (isStillOpen)
            _run.Game.Advance(seconds);
        else
            _run.Game.Headless.AdvanceUntil(() => film.IsCompleted, seconds);
        Assert.Equal(!isStillOpen, film.IsCompleted);
        _run.Service.IsFullScreenAdOpen = false;
        // This completes the request that is still pending; where it had already ended, the late
        // reward must not turn its false into true.
        _run.Service.Tell(AdFormat.Rewarded, "film1", AdStep.RewardGranted);
        Assert.Equal((isEarned, 1f), (_run.Game.Headless.Finish(film), Volume));
    }

    [Fact]
    public void The_service_starts_once_and_is_forgotten_with_the_game_which_gets_its_sound_back()
    {
        Load(("film1", 0.02));
        // Load has already started the service, so this is the second start, and the count has to
        // stay at one.
        _run.Start();
        Assert.Equal(1, _run.Service.Starts);
        _ = _run.Manager.ShowRewardedVideo();
        // The film is still open here. AdsRun disposes the manager again after the test, so
        // Dispose has to bear a second call.
        _run.Manager.Dispose();
        Assert.Equal(1, Volume);
        _run.Rows.Clear();
        _run.Service.Tell(AdFormat.Rewarded, "film1", AdStep.Clicked);
        _run.Game.Advance(0.1);
        Assert.Empty(_run.Rows);
    }

    public void Dispose()
    {
        _run.Dispose();
        GC.SuppressFinalize(this);
    }

    private void Load(params (string Unit, double Revenue)[] ads)
    {
        // Prices come before the start because the scripted service ignores a load of a unit that
        // has none yet.
        foreach (var (unit, revenue) in ads)
            _run.Service.Revenues[unit] = revenue;
        _run.Start();
    }
}

public sealed class FirstServiceTests() : AdRequestTests(usesSecond: false);

public sealed class SecondServiceTests() : AdRequestTests(usesSecond: true);

/*
 * Checks when the ad at the start of the app is shown. Each refused case breaks one condition and
 * keeps the others, and AppOpenKey holds the only unit, so whatever is in Shown is that ad.
 */
using Tolvane.Ads;
using Tolvane.Ads.Data;

namespace Tolvane.Tests.Ads;

public sealed class AppOpenAdsTests
{
    /// <param name="opens">Sessions that a player needs; -1 for never.</param>
    /// <param name="revenue">Of the ad that loads.</param>
    /// <param name="isAccepted">The player has accepted the policy.</param>
    [Theory]
    [InlineData(0, 0.01, true, true)]
    [InlineData(-1, 0.01, true, false)]
    [InlineData(1, 0.01, true, false)]
    [InlineData(0, 0, true, false)]
    [InlineData(0, 0.01, false, false)]
    public void The_start_shows_one_ad_to_those_who_may_see_it(int opens, double revenue, bool isAccepted, bool isShown)
    {
        using var run = new AdsRun(
            runtimes: new AdsRuntimes { AppOpenAdsEligibleOpens = opens }, units: new BasePlatformData { AppOpenKey = ["open"] });
        // A price of 0 still counts as a price for the script, so the ad loads and is refused for
        // its worth.
        run.Service.Revenues["open"] = revenue;
        if (isAccepted)
        {
            run.Privacy.OnLocationFetched();
            run.AcceptSilently();
        }
        else
            run.Start();

        run.Game.Headless.Finish(new AppOpenAdsManager().With().Initialize());
        Assert.Equal(isShown, run.Service.Shown.Count == 1);
    }
}

/*
 * Checks a counter of views that refills by time, both while it runs and from a record left by an
 * earlier session. Start hands the shared _records to a new Views, so a test that wants a past
 * puts its record there first. CountDownEvent is null whenever the count is full.
 */
using Tests.Shared;
using Tolvane.Common;
using Tolvane.Economy.RefillingVideos;

namespace Tolvane.Tests.Economy;

/// <summary>Ten views, one back every twelve minutes.</summary>
public sealed class RefillingW2EFeatureTests : GameTest
{
    private const int Period = 12 * 60;

    private readonly Dictionary<string, RefillingObjectData> _records = [];

    private static long Now => CommonUtil.GetCurrentTimestamp();

    [Fact]
    public void A_view_comes_back_after_its_time()
    {
        var views = Start();
        var told = new List<int>();
        views.OnRemainingCountChanged += told.Add;
        Assert.Equal((10, true), (views.GetRemainingCount(), views.CountDownEvent == null));

        views.Deduct(1);
        // Kept in a local because CountDownEvent is null again once the view is back.
        var timer = views.CountDownEvent!;
        Assert.Equal((9, Period), (views.GetRemainingCount(), timer.RemainingTime));
        // The clock and the timer are moved together by hand, since no scene drives the Ticking
        // given to Begin.
        for (var second = 0; second < Period; second++)
        {
            Game.Time.Advance(1);
            timer.OnTimeTick(1);
        }

        Assert.Equal((10, true), (views.GetRemainingCount(), views.CountDownEvent == null));
        // Two notices are expected for the whole round, both with 10; the 9 in between is only
        // seen by asking.
        Assert.Equal([10, 10], told);
    }

    /// <param name="left">Views when the game ended.</param>
    /// <param name="away">Seconds since then.</param>
    /// <param name="expected">Views on return.</param>
    /// <param name="wait">Seconds until the next one; 0 when full.</param>
    [Theory]
    [InlineData(3, 5 * Period + 10, 8, Period - 10)]
    [InlineData(3, 50 * Period, 10, 0)]
    [InlineData(3, -1000, 3, Period)]
    [InlineData(0, Period - 1, 0, 1)]
    public void Views_come_back_while_the_game_is_closed(int left, int away, int expected, int wait)
    {
        // With 3 left and five periods plus 10 seconds away, 3 + 5 = 8 and 710 seconds remain.
        _records["views"] = new RefillingObjectData { RuntimeName = "views", CurrentCount = left, FirstTriggerTimestamp = Now - away };
        var views = Start();
        Assert.Equal((expected, wait), (views.GetRemainingCount(), views.CountDownEvent?.RemainingTime ?? 0));
    }

    [Fact]
    public void There_are_never_less_than_none()
    {
        var views = Start();
        views.Deduct(12);
        Assert.Equal(0, views.GetRemainingCount());
    }

    private Views Start()
    {
        var views = new Views();
        views.Begin(_records, new Ticking(), () => { });
        return views;
    }

    private sealed class Views() : RefillingW2EFeature<Settings>("views");

    private sealed class Settings() : RefillingW2ERuntimeObject(coolDownDurationInMins: 12, totalCount: 10);
}

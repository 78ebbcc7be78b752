/*
 * Drives BalloonStreakManager through wins, failures, restarts and weeks, and compares its streak,
 * its rewards and the events it announces. Starting the manager again stands for a restart of the
 * game, which goes on from the stored state. Pass moves through time with a manager at work, while
 * advancing the clock alone leaves the time to be noticed at the next start. BalloonGapTests uses
 * the same configuration and Win, with a pause between events.
 */
using Tolvane.Core.Conditionals;
using Tolvane.Mechanics.Balloons;

namespace Tolvane.Tests.Mechanics;

/// <summary>Streaks of 3, 5 and 10 count, in events of a week from Monday on.</summary>
public sealed class BalloonTests : MechanicRun
{
    /// <summary>From the start of the test to the first Monday.</summary>
    private const int ToMonday = 3 * Day + 12 * Hour;

    private readonly List<int> _events = [];

    /// <summary>
    /// Registered before a test starts a manager, so that the first event is recorded as well.
    /// </summary>
    public BalloonTests()
        : base(Config(gap: 0)) =>
        Bus.Register<BalloonStreakEventResetSignal>(signal => _events.Add(signal.NewEventCycle));

    private string Events => string.Join(' ', _events);

    internal static BalloonStreakConfig Config(int gap) => new()
    {
        Milestones = [Milestone(3), Milestone(5), Milestone(10)],
        ThresholdBetweenEventsInSeconds = gap,
    };

    /// <summary>
    /// The row joins the milestones reached and the streak. Three wins reach the first milestone
    /// and leave two to the one at 5; eleven wins stop at 10.
    /// </summary>
    [Theory]
    [InlineData(0, "3 wins until next reward!", "0_0")]
    [InlineData(2, "1 win until next reward!", "0_2")]
    [InlineData(3, "2 wins until next reward!", "1_3")]
    [InlineData(11, "Max streak reached!", "3_10")]
    public void It_says_how_far_the_next_reward_is(int wins, string words, string row)
    {
        var balloons = Start<BalloonStreakManager>();
        Win(balloons, wins);
        Assert.Equal((words, row), (balloons.GetStreakProgressText(), balloons.GetTrackS()));
    }

    [Fact]
    public void Each_count_is_worth_something_once_an_event_and_a_full_streak_stays()
    {
        var balloons = Start<BalloonStreakManager>();
        Win(balloons, 4);
        balloons.OnLevelFailed();
        Win(balloons, 3);
        // The streak broke at 4 and reached 3 again, but the gems for 3 came once.
        Assert.Equal((3, 3), (Inventory.GetCountForItem(Gems), balloons.CurrentStreak));
        Win(balloons, 8);
        balloons.OnLevelFailed();
        // Eight more wins would make 11, but the streak ends at 10 and 3 + 5 + 10 gives 18 gems. A
        // failure no longer breaks it.
        Assert.Equal((18, 10, true), (Inventory.GetCountForItem(Gems), balloons.CurrentStreak, balloons.AreAllMilestonesCollected()));
    }

    [Fact]
    public void A_level_that_was_left_breaks_it_and_a_win_that_waits_counts_later()
    {
        var balloons = Start<BalloonStreakManager>();
        Win(balloons, 2);
        // Marked but not yet counted: the next start adds this win to the two before. Being left
        // in gameplay, in contrast, costs the streak.
        balloons.MarkLevelCompleted();
        balloons = Start<BalloonStreakManager>();
        Assert.Equal(3, balloons.CurrentStreak);
        balloons.SetInGameplay(true);
        Assert.Equal(0, Start<BalloonStreakManager>().CurrentStreak);
    }

    [Fact]
    public void Every_event_begins_once()
    {
        var balloons = Start<BalloonStreakManager>();
        Win(balloons, 2);
        Assert.Equal(ToMonday, balloons.GetEventRemainingTimeInSeconds(), 5d);
        Pass(ToMonday + 2);
        Assert.Equal(("1", 0, 1), (Events, balloons.CurrentStreak, balloons.EventCycleCount));
        Pass(7 * Day);
        balloons.SetInGameplay(true);
        Assert.Equal("1 2", Events);
        // Fifteen days reach the second day of the fourth week. The new manager announces event 4
        // once and skips 3, and the check that follows adds nothing.
        Game.Time.Advance(15 * Day);
        balloons = Start<BalloonStreakManager>();
        balloons.CheckAndResetIfExpired();
        Assert.Equal("1 2 4", Events);
    }

    internal static void Win(BalloonStreakManager balloons, int times)
    {
        for (var win = 0; win < times; win++)
            balloons.OnLevelCompleted();
    }

    /// <summary>
    /// The gift is as large as the streak, so a sum of gems tells which milestones were paid.
    /// </summary>
    private static BalloonStreakMilestone Milestone(int streak) => new()
    {
        StreakCountRequired = streak,
        RewardList = new() { Items = [new ConditionalEntry<ListForMilestone> { Value = new([Gift(streak)]) }] },
    };
}

/// <summary>The same with a day between two events.</summary>
public sealed class BalloonGapTests() : MechanicRun(BalloonTests.Config(gap: Day))
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gap_ends_with_one_new_event(bool isAskedMeanwhile)
    {
        var events = new List<int>();
        Bus.Register<BalloonStreakEventResetSignal>(signal => events.Add(signal.NewEventCycle));
        var balloons = Start<BalloonStreakManager>();
        // 84 hours are the three and a half days to Monday; two seconds more put the test inside
        // the first event.
        Pass(84 * Hour + 2);
        BalloonTests.Win(balloons, 2);
        Pass(7 * Day);
        Assert.Equal((false, 2), (balloons.IsEventWindowActive(), balloons.CurrentStreak));
        Assert.InRange(balloons.GetThresholdRemainingTimeInSeconds(), Day - 10, Day);
        if (isAskedMeanwhile)
            BalloonTests.Win(balloons, 2);
        // Asking for a win during the gap clears the old streak, and the win itself does not
        // count. Without it the streak stays until the next event.
        Assert.Equal(isAskedMeanwhile ? 0 : 2, balloons.CurrentStreak);
        Pass(Day);
        Assert.Equal((true, 0, 2), (balloons.IsEventWindowActive(), balloons.CurrentStreak, balloons.EventCycleCount));
        // Clearing the streak early must not announce the event early or twice.
        Assert.Equal([1, 2], events);
    }
}

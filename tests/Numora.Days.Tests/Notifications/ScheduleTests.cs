/*
 * Tests when a notification fires and what it may contain. The timing cases set the game clock,
 * ask the condition whether the detail is wanted, let it update the detail and then ask
 * NotificationManager for the time. The daily challenge has a test of its own, because its answer
 * hangs on the calendar that is bound. The rest checks random riddles and the shipped notification
 * assets.
 */
using Numora.Daily;
using Numora.Notifications;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Notifications;

namespace Numora.Tests.Notifications;

/// <summary>When notifications come, by the day and hour at which the player leaves. 2 March 2026 is a Monday.</summary>
public sealed class ScheduleTests : GameTest
{
    private static readonly NotificationDetail Climb = new() { Title = "climb" };
    private static readonly NotificationDetail Streak = new() { Title = "streak" };

    private static readonly Dictionary<string, NotificationScheduleCondition?> Conditions = new()
    {
        ["none"] = null,
        ["lapser1"] = new LapserScheduleCondition(LapsersDays.Lapser1),
        ["lapser7"] = new LapserScheduleCondition(LapsersDays.Lapser7),
        ["league"] = new LeaderBoardScheduleCondition { ClimbLbNotifDetails = Climb, HotStreakNotifDetails = Streak },
        ["monday"] = new LeaderBoardStartEndScheduleCondition(DayOfWeek.Monday),
        ["daily"] = new DailyChallengeNotDoneScheduleCondition(),
    };

    /// <summary>
    /// A null expectation means that nothing is scheduled. For a player who leaves half an hour
    /// after the notice's hour instead of before it, lapser7 comes on 8 March instead of the 9th,
    /// while lapser1 comes on the 3rd either way. The league keeps silent on Monday before its hour
    /// and from Saturday 19:00 on.
    /// </summary>
    [Theory]
    [InlineData("none", 20, "2026-03-02T19:59", "2026-03-02T20:00")]
    [InlineData("none", 20, "2026-03-02T20:00", "2026-03-03T20:00")]
    [InlineData("lapser1", 19, "2026-03-02T18:30", "2026-03-03T19:00")]
    [InlineData("lapser1", 19, "2026-03-02T19:30", "2026-03-03T19:00")]
    [InlineData("lapser7", 19, "2026-03-02T18:30", "2026-03-09T19:00")]
    [InlineData("lapser7", 19, "2026-03-02T19:30", "2026-03-08T19:00")]
    [InlineData("league", 18, "2026-03-02T17:00", null)]
    [InlineData("league", 18, "2026-03-02T19:00", "2026-03-03T18:00")]
    [InlineData("league", 18, "2026-03-03T09:00", "2026-03-03T18:00")]
    [InlineData("league", 18, "2026-03-06T19:00", "2026-03-07T18:00")]
    [InlineData("league", 18, "2026-03-07T17:00", "2026-03-07T18:00")]
    [InlineData("league", 18, "2026-03-07T18:30", "2026-03-08T18:00")]
    [InlineData("league", 18, "2026-03-07T19:00", null)]
    [InlineData("league", 18, "2026-03-08T09:00", null)]
    [InlineData("monday", 10, "2026-03-01T09:00", "2026-03-02T10:00")]
    [InlineData("monday", 10, "2026-03-02T09:00", "2026-03-02T10:00")]
    [InlineData("monday", 10, "2026-03-02T10:30", "2026-03-09T10:00")]
    [InlineData("monday", 10, "2026-03-02T11:00", "2026-03-09T10:00")]
    [InlineData("daily", 18, "2026-03-02T17:00", null)]
    public void A_condition_decides_whether_and_when(string condition, int hour, string now, string? expected)
    {
        // The offset is written out, since Parse would otherwise take the time zone of the
        // machine.
        Game.Time.Now = DateTimeOffset.Parse(now + "+00:00");
        var detail = new FixedTimeNotificationDetails { Hour = hour, ScheduleCondition = Conditions[condition] };
        // Without a condition the left side is null, which is not false, so the detail is wanted.
        var isWanted = detail.ScheduleCondition?.CanSchedule(detail) != false;
        if (isWanted)
            detail.ScheduleCondition?.UpdateMetaData(detail);
        // The metadata is updated first, as both calls work on the same detail. No spread keeps
        // the time exact to the minute.
        DateTime? fireTime = isWanted ? NotificationManager.GetFireTime(detail, spread: 0) : null;
        Assert.Equal(expected, fireTime?.ToString("yyyy-MM-ddTHH:mm"));
    }

    [Theory]
    [InlineData(DailyChallengePlayState.NotPlayed, true)]
    [InlineData(DailyChallengePlayState.TwoCrown, true)]
    [InlineData(DailyChallengePlayState.ThreeCrown, false)]
    [InlineData(DailyChallengePlayState.Completed, false)]
    public void Nobody_is_reminded_of_a_challenge_with_nothing_left_to_win(object state, bool expected)
    {
        // Bound before the condition is asked, and unbound at the end because bindings outlive the
        // method.
        var calendar = DependencyProvider.BindInstance(new CalendarProgressManager());
        var today = Game.Time.Now;
        // The state is filed under the key of the game's today, not the machine's. Two crowns
        // still leave one to win, three do not.
        calendar.AddToDictionary(CalendarProgressManager.GetDateKey(today.Day, today.Month, today.Year), (DailyChallengePlayState)state);
        Assert.Equal(expected, Conditions["daily"]!.CanSchedule(new FixedTimeNotificationDetails()));
        DependencyProvider.UnBindAllInstances();
    }

    [Fact]
    public void Riddles_stay_between_0_and_99()
    {
        // The riddles are random, so many are drawn. The result is worked out again from the sign,
        // and its range is checked too: 60 + 50 would fail although both numbers are allowed.
        for (var i = 0; i < 10000; i++)
        {
            var (a, sign, b, result) = RandomEquationScheduleCondition.GetRandomEquation();
            Assert.Equal(result, sign == '+' ? a + b : a - b);
            Assert.All([a, b, result], number => Assert.InRange(number, 0, 99));
        }
    }

    [Fact]
    public void Every_notification_has_a_name_of_its_own_and_a_picture()
    {
        var details = NotificationAssets.Details;
        NotificationDetail[] all = [.. details.FixedTimeNotificationDetailsList, .. details.FixedDelayNotificationDelayList];
        Assert.DoesNotContain(all, detail => detail.NotificationId.Length == 0);
        // Both lists are checked as one, so a fixed-time and a fixed-delay notification may not
        // share a name either.
        Assert.Distinct(all.Select(detail => detail.NotificationId));
        Assert.All(details.NotificationImageDictionary.Values, image => Assert.True(File.Exists(Path.Combine(Game.Host.ContentFolder, image.Image))));
    }
}

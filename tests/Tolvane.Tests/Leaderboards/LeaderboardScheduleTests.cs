/*
 * Checks how a leaderboard's start and end, given as weekday and second of the day, become real
 * dates around a clock that stands at Thursday noon. The tables hold day and hour as text, which
 * Parse turns into a LeaderboardTime for a BotLeaderboardConfig. LeaderboardConfigUtils then picks
 * the running and the next leaderboard from such configs. The table for rounding scores stands
 * apart from the clock.
 */
using Tests.Shared;
using Tolvane.Common;
using Tolvane.Leaderboards;

namespace Tolvane.Tests.Leaderboards;

/// <summary>The tests begin on Thursday, 5 March, at noon.</summary>
public sealed class LeaderboardScheduleTests() : GameTest(new() { Start = DateTimeOffset.Parse("2026-03-05T12:00:00Z"), Zone = TimeZoneInfo.Utc })
{
    private const int Hour = 3600;

    /// <param name="start">Day and hour.</param>
    /// <param name="end">Day and hour.</param>
    /// <param name="daily">The days count for nothing.</param>
    /// <param name="window">Of the latest leaderboard.</param>
    /// <param name="isRunning">It is not over.</param>
    [Theory]
    [InlineData("Monday 0", "Monday 0", false, "03-02 00 03-09 00", true)]
    [InlineData("Monday 0", "Thursday 11", false, "03-02 00 03-05 11", false)]
    [InlineData("Thursday 12", "Thursday 12", false, "02-26 12 03-05 12", true)]
    [InlineData("Thursday 11", "Friday 0", false, "03-05 11 03-06 00", true)]
    [InlineData("Thursday 13", "Friday 0", false, "02-26 13 02-27 00", false)]
    [InlineData("Sunday 9", "Sunday 21", true, "03-05 09 03-05 21", true)]
    [InlineData("Sunday 13", "Sunday 15", true, "03-04 13 03-04 15", false)]
    [InlineData("Sunday 12", "Sunday 12", true, "03-04 12 03-05 12", true)]
    public void The_latest_window_follows_from_the_clock(string start, string end, bool daily, string window, bool isRunning)
    {
        var config = new BotLeaderboardConfig { StartTime = Parse(start), EndTime = Parse(end), IsDailyLbEvent = daily };
        // Equal start and end give a full period, so Monday 0 to Monday 0 covers seven days. A
        // start after noon takes the window of the week or day before.
        var (from, to) = config.StartAndEndAsDateTime;
        Assert.Equal(window, $"{from:MM-dd HH} {to:MM-dd HH}");
        Assert.Equal(isRunning, LeaderboardConfigUtils.GetCurrentLeaderboard([config]) != null);

        var next = LeaderboardConfigUtils.GetNextLeaderboardTimestamps(config);
        var wait = next.Start - CommonUtil.GetCurrentTimestamp();
        // For Thursday 12 the clock stands on a start, and the wait must be the whole 604800
        // seconds, not 0.
        Assert.InRange(wait, 1, (daily ? 1 : 7) * 24 * Hour);
    }

    [Fact]
    public void Of_two_that_run_the_earlier_one_counts_and_of_those_to_come_the_next()
    {
        var week = new BotLeaderboardConfig { StartTime = Parse("Monday 0"), EndTime = Parse("Monday 0") };
        var today = new BotLeaderboardConfig { StartTime = Parse("Thursday 0"), EndTime = Parse("Saturday 0") };
        var tomorrow = new BotLeaderboardConfig { StartTime = Parse("Friday 0"), EndTime = Parse("Saturday 0") };
        // Both week and today run at noon; week comes last in the list, so its earlier start
        // decides and not its place.
        Assert.Same(week, LeaderboardConfigUtils.GetCurrentLeaderboard([today, tomorrow, week]));
        Assert.Same(tomorrow, LeaderboardConfigUtils.GetNextLeaderboard([today, tomorrow, week]));
        Assert.Null(LeaderboardConfigUtils.GetCurrentLeaderboard([tomorrow]));
    }

    // 12.5 / 5 is 2.5 and goes down to 2, thus 10, while 7.5 goes up to 8. A multiple of 0 acts
    // like 1.
    [Theory]
    [InlineData(17, 5, 15)]
    [InlineData(18, 5, 20)]
    [InlineData(12.5, 5, 10)]
    [InlineData(7.5, 1, 8)]
    [InlineData(7.5, 0, 8)]
    public void Scores_are_rounded_to_multiples_and_halves_to_even_ones(float value, int multiple, int rounded) =>
        Assert.Equal(rounded, LeaderboardConfigUtils.RoundToNearestMultipleOf(value, multiple));

    private static LeaderboardTime Parse(string text) =>
        new(Enum.Parse<DayOfWeek>(text.Split(' ')[0]), long.Parse(text.Split(' ')[1]) * Hour);
}

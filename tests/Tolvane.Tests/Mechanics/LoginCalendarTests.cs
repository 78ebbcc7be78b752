/*
 * Checks two managers for daily login rewards against seven rewards whose amounts run from 1 to 7.
 * One test walks through visits and starts the manager anew at each, so the place in the week has
 * to come from saved data. The other jumps straight to a day after the installation, grants
 * twofold and looks at what a restart remembers.
 */
using Tolvane.Core.Conditionals;
using Tolvane.DailyRewards;

namespace Tolvane.Tests.Mechanics;

/// <summary>A calendar of a week.</summary>
public sealed class LoginCalendarTests() : MechanicRun(new DailyLoginRewardAssets
{
    AutoGrantD0Reward = true,
    DayListForRewards = new()
    {
        Items = [.. Enumerable.Range(0, 7).Select(day => new ConditionalEntry<DayListForRewards> { Value = new() { DayNum = day, Rewards = [new("MechanicGems", day + 1)] } })],
    },
})
{
    /// <param name="days">Visited, as their distance from the installation.</param>
    /// <param name="offered">On each of them.</param>
    [Theory]
    [InlineData("0 1 2 3", "-1 0 1 2")]
    [InlineData("0 1 2 4 5", "-1 0 1 0 1")]
    [InlineData("0 1 2 3 4 5 6 7 8", "-1 0 1 2 3 4 5 6 0")]
    public void A_missed_day_leads_back_to_the_first(string days, string offered)
    {
        var (today, found) = (0, new List<int>());
        foreach (var day in days.Split(' ').Select(int.Parse))
        {
            // The visits are distances from the installation, so the clock moves by the
            // difference: from day 2 to day 4 it advances two days, and the missed day 3 leads
            // back to 0.
            Game.Time.Advance((day - today) * Day);
            today = day;
            var calendar = Start<DailyLoginRewardManagerV0>();
            found.Add(calendar.GetRewardDayNum());
            calendar.UpdateDailyLoginDataPostGrantingReward();
            Assert.Null(calendar.GetDailyLoginReward());
        }

        Assert.Equal(offered, string.Join(' ', found));
    }

    [Theory]
    [InlineData(0, 0, 0, false)]
    [InlineData(6, 6, 0, true)]
    [InlineData(9, 2, 7, false)]
    public void The_other_one_goes_by_the_installation(int days, int place, int start, bool givesFirstDay)
    {
        Game.Time.Advance(days * Day);
        var calendar = Start<DailyLoginRewardManagerV1>();
        Assert.Equal((place, start, givesFirstDay), (calendar.GetRewardDayNum(), calendar.GetCalendarStartDayNum(), calendar.CanAutoGrantD0Rewards()));
        // Rewards hold day + 1 gems: nine days after the installation the week began at 7, the
        // place is 2 and the amount 3.
        Assert.Equal(place + 1, calendar.GetDailyLoginReward()?.Rewards[0].Amount);

        calendar.UpdateDailyLoginDataPostGrantingReward(start + place, 2);
        calendar = Start<DailyLoginRewardManagerV1>();
        Assert.Equal((2, 1, false), (calendar.GetRewardMultiplierForDay(start + place), calendar.GetRewardMultiplierForDay(start + place + 1), calendar.CanShowDailyLoginReward()));
    }
}

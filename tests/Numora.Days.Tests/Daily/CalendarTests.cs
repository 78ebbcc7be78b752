/*
 * Checks the daily calendar through the screen itself: turning months, the level a day receives,
 * the countdown to midnight and a damaged entry. The tests set the game's clock and zone before
 * they open the calendar, because the months on offer and the current day follow from them.
 * Results are read from the visible texts and from the progress manager.
 */
using System.Numerics;
using Engine.Input;
using Numora.Daily;
using Tolvane.Screens;

namespace Numora.Tests.Daily;

/// <summary>The calendar of a player who began on 5 March 2026.</summary>
public sealed class CalendarTests : RunningGame
{
    private static readonly Vector2 Centre = new(590, 1300);

    private static DailyChallengeScreen Calendar => (DailyChallengeScreen)ScreenManager.GetTopScreen()!;

    private static CalendarProgressManager Progress => Get<CalendarProgressManager>();

    /// <summary>
    /// With the clock in May the range runs from March, the first month of play, to June, the month
    /// after the current one. Turning further at either end must leave the month as it is.
    /// </summary>
    [Fact]
    public void The_months_turn_by_arrow_wheel_drag_and_key_and_end_at_the_first_and_the_next()
    {
        Game.Time.Now = new DateTimeOffset(2026, 5, 10, 12, 0, 0, TimeSpan.Zero);
        Open();
        AssertTurns("May 2026", () => { });
        AssertTurns("April 2026", () => Game.Tap("back"));
        AssertTurns("March 2026", () => Game.Feed.Wheel(Centre, new Vector2(0, 1)));
        AssertTurns("March 2026", () => Game.Feed.Wheel(Centre, new Vector2(0, 1)));
        // A drag to the right leads to the month before, a drag to the left to the month after.
        AssertTurns("March 2026", () => Game.Drag(Centre, Centre + new Vector2(300, 0), seconds: 0.1));
        AssertTurns("April 2026", () => Game.Drag(Centre, Centre - new Vector2(300, 0), seconds: 0.1));
        AssertTurns("May 2026", () => Game.Press(Key.PageDown));
        AssertTurns("June 2026", () => Game.Tap("next"));
        AssertTurns("June 2026", () => Game.Press(Key.PageDown));
    }

    [Theory]
    [InlineData(9, 119)]
    [InlineData(0, 119)]
    [InlineData(-5, 120)]
    public void A_day_gets_its_level_once_by_the_date_where_the_player_is(int hours, int level)
    {
        Game.Time.Zone = TimeZoneInfo.CreateCustomTimeZone("Here", TimeSpan.FromHours(hours), null, null);
        Game.Time.Now = new DateTimeOffset(2026, 3, 10, 12, 0, 0, TimeSpan.Zero);
        Play();
        // The zone is turned to its opposite, for example from -5 to 5 hours, before the same day
        // is played again. The level recorded the first time has to stay.
        Game.Time.Zone = TimeZoneInfo.CreateCustomTimeZone("There", TimeSpan.FromHours(-hours), null, null);
        Play();
        Assert.Equal(level, Progress.GetPlayedLevelData("7March2026"));

        void Play()
        {
            ScreenManager.OpenScreen<DailyChallengeScreen>();
            Settle();
            Game.Tap("Item7");
            Game.Tap("7 March");
            Settle();
        }
    }

    [Fact]
    public void Whoever_has_won_every_day_is_told_when_the_next_one_comes_and_gets_it_at_midnight()
    {
        for (var day = 1; day <= 5; day++)
            Progress.AddToDictionary($"{day}March2026", DailyChallengePlayState.ThreeCrown);
        Game.Time.Now = new DateTimeOffset(2026, 3, 5, 23, 59, 50, 500, TimeSpan.Zero);
        Open();
        // Only the beginning of the countdown is compared, because opening the screen has already
        // used up some of the seconds.
        Assert.Contains("Next Challenge unlocks in 00:0", Game.VisibleTexts);
        Assert.False(Calendar.PlayButton.Node.ActiveSelf);

        // At most 9.5 seconds were left when the clock was set, so ten seconds pass midnight
        // however long the opening took.
        Game.Advance(10);
        Assert.True(Game.Shows("6 March"));
        Assert.DoesNotContain("Next Challenge", Game.VisibleTexts);
    }

    [Fact]
    public void A_damaged_day_can_be_played()
    {
        // An enum takes any number by a cast, as it would from a damaged file.
        Progress.AddToDictionary("5March2026", (DailyChallengePlayState)99);
        Open();
        Assert.True(Game.Shows("5 March"));
    }

    private void AssertTurns(string month, Action turn)
    {
        turn();
        Game.Advance(0.5);
        Assert.True(Game.Shows(month), $"Not {month}, but {Game.VisibleTexts}");
        // The same input must not have closed the calendar or opened something above it.
        Assert.IsType<DailyChallengeScreen>(ScreenManager.GetTopScreen());
    }

    private void Open()
    {
        Game.Tap("DailyChallengeFeature");
        Settle();
    }
}

/*
 * Fills March 2026 with results and, after each change made through play, compares the calendar
 * with a dictionary of crowns per day. Some days are really played, two are opened and left, and
 * the others are written straight into the progress manager. Play and Remember keep the dictionary
 * in step with the game, and Check derives count, points, trophy, crowns and boxes from it. The
 * month is then opened again under other clocks and zones, which must change nothing.
 */
using Engine.Input;
using Numora.Daily;
using Numora.Daily.Calendar;
using Numora.Daily.Levels;
using Playtest;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Tests.Daily;

/// <summary>A month of daily challenges as a player would play it, held against a plain count of its crowns.</summary>
public sealed class PlayedMonthTests : LevelRun
{
    private const int DaysInMarch = 31;

    /// <summary>The first of March 2026 is a Sunday: the first place of the calendar.</summary>
    private readonly Dictionary<int, int> _crowns = [];

    private static CalendarProgressManager Progress => DependencyProvider.Get<CalendarProgressManager>();

    private static DailyChallengeScreen Calendar => (DailyChallengeScreen)ScreenManager.GetTopScreen()!;

    [Fact]
    public void A_month_adds_up_whatever_the_order_the_clock_and_the_place()
    {
        var days = Enumerable.Range(1, DaysInMarch).ToArray();
        // The fixed seed gives the same order of days in every run with the same runtime.
        new Random(7).Shuffle(days);
        Game.Time.Now = new DateTimeOffset(2026, 3, 31, 12, 0, 0, TimeSpan.Zero);
        WeekResult.Take(Game);
        Game.Tap("DailyChallengeFeature");
        Game.Advance(1);

        // Two days are held back: the last is opened and left without a win, the one before it is
        // never touched.
        var played = LongCheck.Count(sample: 4, whole: DaysInMarch - 2);
        for (var i = 0; i < played; i++)
            Play(days[i], mistakes: i switch { 0 => 3, 1 => 1, _ => 0 });
        Leave(days[^1]);
        // This day was already won with one crown; leaving it halfway must not take that away.
        Leave(days[0]);
        foreach (var day in days[played..^2])
            Remember(day, 1 + day % 3);
        Reopen();
        Check();
        OpenBoxes();

        // In Japan April has begun. Back in March, a day later than before, nothing has changed.
        Game.Time.Zone = TimeZoneInfo.CreateCustomTimeZone("Japan", TimeSpan.FromHours(9), null, null);
        Game.Time.Now = new DateTimeOffset(2026, 3, 31, 20, 0, 0, TimeSpan.Zero);
        // At 20:00 UTC on 31 March it is 05:00 on 1 April nine hours further east, so the calendar
        // opens a month later.
        Reopen();
        Assert.True(Game.Shows("April 2026"));
        Game.Tap("back");
        Check();

        Game.Time.Zone = TimeZoneInfo.Utc;
        Game.Time.Now = new DateTimeOffset(2026, 3, 31, 10, 0, 0, TimeSpan.Zero);
        Reopen();
        Check();
        // The boxes within reach were opened earlier, and a change of clock must not offer them
        // again.
        Assert.DoesNotContain(Calendar.ProgressBar.Checkpoints, box => box.Button.Interactable);
    }

    /// <summary>Two clicks lead from the calendar into a day.</summary>
    private void Open(int day)
    {
        Game.Tap($"Item{day}");
        Game.Tap(Calendar.PlayButton.Node);
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is DailyChallengeGameplayScreen);
        AwaitBoard();
    }

    private void Play(int day, int mistakes)
    {
        Open(day);
        // With no mistakes wanted the loop is skipped. Once the rack is empty there is nothing
        // left to misplace, so an undo has to bring a piece back first.
        while (((DailyChallengeGameplayScreen)Screen).UiManager.GetMistakesMade() < mistakes)
        {
            if (Board.RackController.GetCurrentRackElementsCount() == 0)
                Game.Tap("Controls/undo");
            else
                Misplace();
            Game.Advance(0.5);
        }

        Place();
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is DailyChallengeScreen { IsIntroCompleted: true });
        // No mistake gives 3 crowns, one or two give 2, and three or more give 1.
        _crowns[day] = mistakes switch { 0 => 3, <= 2 => 2, _ => 1 };
        Check();
    }

    /// <summary>And two out of it again.</summary>
    private void Leave(int day)
    {
        Open(day);
        Place(2);
        Game.Press(Key.Escape);
        Game.Advance(1);
        Game.Tap("Exit");
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is DailyChallengeScreen { IsIntroCompleted: true });
        Check();
    }

    private void Remember(int day, int crowns)
    {
        _crowns[day] = crowns;
        // Relies on the crown states following Completed in order, so that Completed plus 3 is
        // ThreeCrown.
        Progress.AddToDictionary(CalendarProgressManager.GetDateKey(day, 3, 2026), DailyChallengePlayState.Completed + crowns);
    }

    private void Reopen()
    {
        // Goes to another tab and back, so that the calendar is shown anew under the clock just
        // set.
        foreach (var tab in new[] { "StoreFeature", "DailyChallengeFeature" })
        {
            Game.Tap(tab);
            Game.Advance(1);
        }
    }

    private void Check()
    {
        var points = _crowns.Values.Sum();
        var totals = Progress.GetCalendarYearData()[2026].Single(month => month.MonthIndex == 3);
        Assert.Equal((_crowns.Count, _crowns.Values.Count(crowns => crowns == 3)), (totals.TotalChallengesCompleted, totals.TotalNoMistakeCompletions));
        Assert.True(Game.Shows($"{points}/84"), $"Not {points}, but {Game.VisibleTexts}");
        Assert.Equal(_crowns.Count >= 28, Calendar.Trophy.BesideName.ActiveSelf);
        // Days without a win count as 0 crowns, and the empty places around the month are left out
        // before comparing.
        Assert.Equal(
            Enumerable.Range(1, DaysInMarch).Select(day => _crowns.GetValueOrDefault(day)),
            Calendar.Calendar.DateItems.Where(item => item.Day != CalendarDateItem.NoDay).Select(item => item.Crowns));
        // A box can be opened if the points reach its value and it has not been collected yet.
        Assert.Equal(
            Calendar.ProgressBar.Checkpoints.Select((box, i) => points >= box.Data.Value && !Progress.IsRewardCollected("March2026", i)),
            Calendar.ProgressBar.Checkpoints.Select(box => box.Button.Interactable));
    }

    private void OpenBoxes()
    {
        var coins = Coins;
        // The list is fixed before the first tap, because opening a box changes the property it is
        // filtered by.
        foreach (var box in Calendar.ProgressBar.Checkpoints.Where(box => box.Button.Interactable).ToList())
        {
            coins += box.Data.RewardsForCheckpoint[0].Quantity;
            Game.Tap(box.Node);
            // The second tap on the same box must not pay again.
            Game.Tap(box.Node);
            Assert.Equal(coins, Coins);
            Game.AdvanceUntil(() => !ScreenManager.IsAnyPopupOpen(), 60);
            Game.Advance(1);
        }
    }
}

/*
 * Plays the daily challenge of one fixed day and checks its crowns, coins and mistakes. OpenDay
 * opens the game for FirstOfMarch and waits for the board; Solve places the tiles and waits until
 * the calendar is back on top. State then reads the stored result by its text key, which must name
 * the same day as FirstOfMarch.
 */
using Numora.Daily;
using Numora.Daily.Levels;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Tests.Play;

public sealed class DailyChallengeScreenTests : LevelRun
{
    private static readonly Day FirstOfMarch = new(1, 3, 2026, CalendarDateItemState.Selected);

    private static DailyChallengePlayState State =>
        DependencyProvider.TryGetInstance<CalendarProgressManager>()!.GetDailyChallengePlayState("1March2026");

    [Fact]
    public void A_day_pays_once_and_keeps_its_latest_crowns()
    {
        var coins = Coins;
        OpenDay();
        Assert.True(Game.Shows("1 Mar"));
        Place(2);
        OpenDay();
        // The two tiles placed before are gone: opening a day again starts it afresh.
        Assert.All(Board.GridController.InputCells, cell => Assert.Equal("", cell.Value));
        Solve();
        Assert.Equal((DailyChallengePlayState.ThreeCrown, coins + 30), (State, Coins));

        OpenDay();
        var screen = (DailyChallengeGameplayScreen)Screen;
        while (screen.UiManager.GetMistakesMade() < 3)
        {
            // An empty rack has no tile left to misplace, so undo has to bring one back first.
            if (Board.RackController.GetCurrentRackElementsCount() == 0)
                Game.Tap("Controls/undo");
            else
                Misplace();
            Game.Advance(0.5);
        }

        Solve();
        // Three mistakes leave one crown, which replaces the three from before, while the 30 coins
        // are not paid again.
        Assert.Equal((DailyChallengePlayState.OneCrown, coins + 30), (State, Coins));
    }

    [Fact]
    public void A_solved_day_shows_its_last_equation_before_a_tap_can_skip_it()
    {
        OpenDay();
        Place();
        Assert.True(Screen.IsLevelCompleted);
        Assert.False(Game.Shows("Tap to skip"));
        Game.AdvanceUntil(() => Game.Shows("Tap to skip"));
    }

    [Theory]
    [InlineData(false, true, 1, typeof(DailyChallengeGameplayScreen))]
    [InlineData(true, true, 0, typeof(DailyChallengeGameplayScreen))]
    [InlineData(true, false, 1, typeof(DailyChallengeScreen))]
    public void A_film_makes_mistakes_good_and_whoever_breaks_it_off_is_back_at_the_calendar(bool hasFilms, bool isWatched, int mistakes, Type screen)
    {
        (Ads.HasVideos, Ads.IsWatched) = (hasFilms, isWatched);
        OpenDay();
        var counter = ((DailyChallengeGameplayScreen)Screen).UiManager;
        while (counter.GetMistakesMade() == 0)
            Misplace();
        // The popup gets the counter of the running game, so forgiving mistakes there changes what
        // is read below.
        Game.Finish(ScreenManager.OpenPopupAsync<DcGameOverPopup>(new DcGameOverPopupData(counter, 17)));
        Game.Advance(1);
        Game.Tap("Forget them");
        Game.Advance(1);
        // With no film the mistake stays and the popup remains open. A film watched to its end
        // sets the count to 0 and play goes on. One broken off keeps the mistake, closes the popup
        // and leads to the calendar.
        Assert.Equal((mistakes, screen), (counter.GetMistakesMade(), ScreenManager.GetTopScreenType()));
        Assert.Equal(!hasFilms, ScreenManager.IsAnyPopupOpen());
    }

    private void OpenDay()
    {
        Game.Finish(ScreenManager.OpenScreenAsync<DailyChallengeGameplayScreen>(
            new DailyChallengeGameplayScreenData(16, FirstOfMarch, fromW2E: false, isRestart: false)));
        AwaitBoard();
    }

    private void Solve()
    {
        Place();
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is DailyChallengeScreen);
    }

    private sealed record Day(int Number, int Month, int Year, CalendarDateItemState State) : ICalendarDateItem
    {
        /// <summary>
        /// A C# type cannot have an ordinary member of its own name, so Number answers for Day
        /// through the interface.
        /// </summary>
        int ICalendarDateItem.Day => Number;
    }
}

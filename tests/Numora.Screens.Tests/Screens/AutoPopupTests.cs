/*
 * Checks the popups that come up by themselves, the season's end notice and the daily challenge
 * button against the rules that decide when each is due. Every test works in the running game of
 * the base class: it sets the clock, the service settings or the player's progress first, then
 * asks the popup manager, the popup rules or the button for the outcome. The order matters, as
 * showing a popup or changing progress alters the next answer.
 */
using Engine.Input;
using Numora.AutoPopups;
using Numora.Board;
using Numora.Daily;
using Numora.Duels;
using Numora.Duels.Popups;
using Numora.Popups;
using Tolvane.Network;
using Tolvane.Popups;
using Tolvane.Screens;

namespace Numora.Tests.Screens;

public sealed class AutoPopupTests : RunningGame
{
    /// <summary>
    /// With a page set here a rating may be asked for. The first test swaps these settings for
    /// empty ones and back again.
    /// </summary>
    protected override ServiceSettings Services => new() { StorePage = "https://example.com/numora" };

    [Fact]
    public void A_rating_is_asked_for_once_after_a_level_where_there_is_a_page_for_it()
    {
        // Three days away, and then Escape until no popup is left, so that the later check sees
        // only the popup it asked for.
        Restart(() => Game.Minimise(3 * 24 * 3600));
        while (ScreenManager.IsAnyPopupOpen())
        {
            Game.Press(Key.Escape);
            Settle();
        }

        ServiceSettings.Current = new ServiceSettings();
        Assert.Null(Game.Finish(Get<PopupManager>().ShowAutoPopup(NumoraPopupLocation.OnLevelCompleted)));

        ServiceSettings.Current = Services;
        // This pass ends only after the popup is closed, so it is kept and finished after the tap.
        // The call after it must give null, as the rating has been asked for.
        var pass = Get<PopupManager>().ShowAutoPopup(NumoraPopupLocation.OnLevelCompleted);
        Settle();
        Assert.True(ScreenManager.IsPopupOpen(typeof(RateUsPopup)));
        Game.Tap("close");
        Game.Finish(pass);
        Assert.Null(Game.Finish(Get<PopupManager>().ShowAutoPopup(NumoraPopupLocation.OnLevelCompleted)));
    }

    [Theory]
    [InlineData(0, true, false)]
    [InlineData(3, false, true)]
    [InlineData(5, false, true)]
    public void A_rating_needs_a_star(int stars, bool staysOpen, bool isGiven)
    {
        ScreenManager.OpenPopup<RateUsPopup>();
        Settle();
        var popup = (RateUsPopup)ScreenManager.GetPopupIfOpen(typeof(RateUsPopup))!;
        // Three stars means a tap on the star at index 2, which has to fill the two before it as
        // well. With zero there is no tap, and Submit must leave the popup open.
        if (stars > 0)
            Game.Tap(popup.FilledStars[stars - 1].Parent!);
        Assert.Equal(stars, popup.FilledStars.Count(star => star.ActiveSelf));

        Game.Tap("Submit");
        Settle();
        Assert.Equal(staysOpen, ScreenManager.IsPopupOpen(typeof(RateUsPopup)));
        Assert.Equal(isGiven, Get<PlayerProgressManager>().GetRatingGivenStatus());
    }

    /// <summary>
    /// December 2025 is still told on the last day of January 2026, over the turn of the year.
    /// January is two months back on 31 March, March itself is not over on 2 March, and February
    /// 2025 has the right month but the wrong year.
    /// </summary>
    [Theory]
    [InlineData("2026-03-02", 2026, 2, true)]
    [InlineData("2026-01-31", 2025, 12, true)]
    [InlineData("2026-03-31", 2026, 1, false)]
    [InlineData("2026-03-02", 2026, 3, false)]
    [InlineData("2026-03-02", 2025, 2, false)]
    public void The_end_of_a_season_is_told_once_in_the_month_after(string today, int year, int month, bool expected)
    {
        var (duels, popups) = (Get<BattleModeFeature>(), new NumoraPopupConfigData());
        Get<PlayerProgressManager>().SetLevelIndex(duels.GetBattleModeUnlockLevel(), LevelMode.Relax);
        Game.Time.Now = new DateTimeOffset(DateTime.Parse(today), Game.Time.Now.Offset);
        // A single duel that had begun in the month before.
        duels.AddToSeasonalData(year, month, new BattleModeSeasonData { PlayerHistory = [true] });
        Assert.Equal(expected, popups.BattleModeSeasonEndPopupRequirements());
        // Opening the popup is what marks the season as told, so the same question must now be
        // answered with no.
        Game.Finish(ScreenManager.OpenPopupAsync<BattleModeSeasonEndPopup>());
        Assert.False(popups.BattleModeSeasonEndPopupRequirements());
    }

    [Fact]
    public void A_daily_challenge_of_the_new_year_can_be_played()
    {
        Restart(() => Game.SkipTo(new DateTimeOffset(2027, 1, 2, 12, 0, 0, Game.Time.Now.Offset)));
        var button = DailyChallengeButton.Make(Scene);
        Assert.Equal("Play", button.ContentText.Text);

        // Goes back day by day from 2 January 2027 to 28 February 2026, both included, and marks
        // each as won, so that nothing is left to play.
        for (var date = new DateTime(2027, 1, 2); date > new DateTime(2026, 2, 27); date = date.AddDays(-1))
            Get<CalendarProgressManager>().AddToDictionary(CalendarProgressManager.GetDateKey(date.Day, date.Month, date.Year), DailyChallengePlayState.ThreeCrown);
        // The button takes its state anew when its node is switched on.
        button.Node.SetActive(false);
        button.Node.SetActive(true);
        // The clock was set to noon and has moved on a little since, so just under twelve hours
        // remain until midnight.
        Assert.Equal("11h 59m", button.ContentText.Text);
    }
}

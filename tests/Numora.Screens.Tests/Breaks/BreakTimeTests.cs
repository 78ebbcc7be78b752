/*
 * Checks when a break may come between two levels and that it can be left at once. Open brings up
 * a level ready to play, and HasBreakAfter solves one and asks the ads manager whether a break
 * could be shown. Time away from the game is simulated with Minimise, in seconds.
 */
using Numora.Board;
using Numora.Play.Ads;
using Numora.Play.Series;
using Playtest;
using Tolvane.Contracts;
using Tolvane.House;
using Tolvane.Screens;

namespace Numora.Tests.Breaks;

public sealed class BreakTimeTests : RunningGame
{
    private const double FirstMinutes = 300;

    protected override HouseAnswer Films => HouseAnswer.Player;

    [Fact]
    public void No_break_lies_over_a_fresh_board_whatever_the_pace_allows()
    {
        Game.Minimise(FirstMinutes);
        var screen = Open(level: 21);
        // Both ways of asking must answer 0 while the board is unsolved, even with a pacing whose
        // unlock is set to 0. The popup comes after the board is solved.
        Assert.Equal(0, Game.Finish(new InterstitialPacing(new InterstitialRuntimes { PuzzleStartInterstitialUnlock = 0 }, () => "").TryShow(isLevelStart: true)));
        Assert.Equal(0, Game.Finish(screen.TryShowInterstitialAds(isLevelStart: false)));
        new BoardPlayer(Game).Solve();
        Game.AdvanceUntil(() => ScreenManager.IsPopupOpen(typeof(BreakPopup)));
    }

    [Fact]
    public void Nobody_has_to_wait_for_its_end()
    {
        ScreenManager.OpenPopup<BreakPopup>(new BreakPopupData(HouseMessages.Find()!.ForBreaks[0]));
        Settle();
        Game.Tap("Continue");
        Settle();
        Assert.False(ScreenManager.IsPopupOpen(typeof(BreakPopup)));
    }

    [Fact]
    public void Who_has_just_sat_down_gets_none()
    {
        // Two hours away restart the game, and a break right after that is refused. Another 300
        // seconds away are enough for the next level to allow one.
        Restart(() => Game.Minimise(7200));
        Assert.False(HasBreakAfter(level: 21));
        Game.Minimise(FirstMinutes);
        Assert.True(HasBreakAfter(level: 22));
    }

    /// <summary>
    /// Levels count from 1 here and from 0 in the game, so level 21 is stored and opened as index
    /// 20.
    /// </summary>
    private ModeGameplayScreen Open(int level)
    {
        Get<PlayerProgressManager>().SetLevelIndex(level - 1, LevelMode.Relax);
        Game.Finish(ScreenManager.OpenScreenAsync<ModeGameplayScreen>(new ModeGameplayScreenData(level - 1, LevelMode.Relax, isRestart: false)));
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is ModeGameplayScreen { Board: not null, IsIntroCompleted: true });
        Game.Advance(2);
        return (ModeGameplayScreen)ScreenManager.GetTopScreen()!;
    }

    private bool HasBreakAfter(int level)
    {
        var screen = Open(level);
        new BoardPlayer(Game).Solve();
        // The screen taken before solving is asked, and the answer counts once it says there is
        // time for a break.
        Game.AdvanceUntil(() => screen.HasTimeForBreak);
        return Get<AdsManager>().CanShowInterstitialAd(skipCommonRuntimes: true);
    }
}

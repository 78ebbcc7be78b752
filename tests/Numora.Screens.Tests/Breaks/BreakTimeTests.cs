using Numora.Board;
using Numora.Play.Ads;
using Numora.Play.Series;
using Playtest;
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
        Assert.Equal(0, Game.Finish(new InterstitialPacing(new InterstitialRuntimes { PuzzleStartInterstitialUnlock = 0 }, () => "").TryShow(isLevelStart: true)));
        Assert.Equal(0, Game.Finish(screen.TryShowInterstitialAds(isLevelStart: false)));
        Assert.True(HasBreakAfterLevel());
    }

    [Fact]
    public void Who_has_just_sat_down_gets_none()
    {
        Restart(() => Game.Minimise(7200));
        Open(level: 21);
        Assert.False(HasBreakAfterLevel());
        Game.Minimise(FirstMinutes);
        Open(level: 22);
        Assert.True(HasBreakAfterLevel());
    }

    private ModeGameplayScreen Open(int level)
    {
        Get<PlayerProgressManager>().SetLevelIndex(level - 1, LevelMode.Relax);
        Game.Finish(ScreenManager.OpenScreenAsync<ModeGameplayScreen>(new ModeGameplayScreenData(level - 1, LevelMode.Relax, isRestart: false)));
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is ModeGameplayScreen { Board: not null, IsIntroCompleted: true });
        Game.Advance(2);
        return (ModeGameplayScreen)ScreenManager.GetTopScreen()!;
    }

    /// <summary>Something follows anyhow: without a break, the offer to multiply the reward.</summary>
    private bool HasBreakAfterLevel()
    {
        new BoardPlayer(Game).Solve();
        Game.AdvanceUntil(ScreenManager.IsAnyPopupOpen);
        return ScreenManager.IsPopupOpen(typeof(BreakPopup));
    }
}

using Numora.Board;
using Numora.Play.Ads;
using Numora.Play.Series;
using Playtest;
using Tolvane.House;
using Tolvane.Screens;

namespace Numora.Tests.Breaks;

public sealed class BreakTimeTests : RunningGame
{
    protected override HouseAnswer Films => HouseAnswer.Player;

    [Fact]
    public void No_break_lies_over_a_fresh_board_whatever_the_pace_allows()
    {
        Game.Advance(20);
        Get<PlayerProgressManager>().SetLevelIndex(20, LevelMode.Relax);
        Game.Finish(ScreenManager.OpenScreenAsync<ModeGameplayScreen>(new ModeGameplayScreenData(20, LevelMode.Relax, isRestart: false)));
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is ModeGameplayScreen { Board: not null, IsIntroCompleted: true });
        Game.Advance(2);
        var screen = (ModeGameplayScreen)ScreenManager.GetTopScreen()!;
        Assert.Equal(0, Game.Finish(new InterstitialPacing(new InterstitialRuntimes { PuzzleStartInterstitialUnlock = 0 }, () => "").TryShow(isLevelStart: true)));
        Assert.Equal(0, Game.Finish(screen.TryShowInterstitialAds(isLevelStart: false)));

        new BoardPlayer(Game).Solve();
        Game.AdvanceUntil(() => ScreenManager.IsPopupOpen(typeof(BreakPopup)));
    }
}

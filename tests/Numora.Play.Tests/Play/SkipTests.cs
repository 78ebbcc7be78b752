/*
 * Checks when leaving a Relax level brings up the skip popup, and what its two answers lead to.
 * Each test goes through Leave, which sets the player's level and the mistakes of the open board
 * and then presses back. After that either the popup is open or the home screen is on top.
 */
using Numora.Board;
using Numora.Home;
using Numora.Play.Series;
using Tolvane.Screens;

namespace Numora.Tests.Play;

/// <summary>The shipped settings: after more than two mistakes, twice a day, from five levels on.</summary>
public sealed class SkipTests : LevelRun
{
    [Theory]
    [InlineData(5, 3, true, true)]
    [InlineData(5, 2, true, false)]
    [InlineData(4, 3, true, false)]
    [InlineData(5, 3, false, false)]
    public void Mistakes_open_the_offer(int levels, int mistakes, bool hasVideos, bool isOffered)
    {
        Ads.HasVideos = hasVideos;
        Leave(levels, mistakes);
        Assert.Equal(isOffered, ScreenManager.IsPopupOpen(typeof(GameplaySkipPopup)));
        Assert.Equal(!isOffered, ScreenManager.GetTopScreen() is HomeScreen);
    }

    [Fact]
    public void A_video_leads_to_the_next_level()
    {
        Ads.HasVideos = true;
        Leave(5, 3);
        Game.Tap("Skip");
        Game.AdvanceUntil(() => Screen.LevelIndex == 6);
        AwaitBoard();
        // Leave(5, 3) opened the level with index 5, so one skip gives index 6 and a skip count of
        // 1.
        Assert.Equal((6, 1), (Player.RelaxLevelIndex, Player.GetTotalLevelsSkipped()));
        Assert.Equal(0, Board.Progress.TotalMistakesMade);
    }

    [Fact]
    public void The_offer_comes_twice_a_day()
    {
        Ads.HasVideos = true;
        for (var visit = 0; visit < 2; visit++)
        {
            Leave(5, 3);
            Game.Tap("Not now");
            Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is HomeScreen);
        }

        // The third visit meets the same conditions as the first two, so just the daily count can
        // hold the offer back.
        Leave(5, 3);
        Assert.IsType<HomeScreen>(ScreenManager.GetTopScreen());
    }

    private void Leave(int levels, int mistakes)
    {
        Player.SetLevelIndex(levels, LevelMode.Relax);
        // Open counts from one and the stored index from zero, hence the + 1.
        Open(LevelMode.Relax, levels + 1);
        Board.Progress.SetTotalMistakesMade(mistakes);
        Game.Tap("Header/back");
        Game.Advance(1);
    }
}

/*
 * Checks two buttons of the home screen: the list that lets a super user change the series, and a
 * feature button that answers with a notice. The list is absent at the start, so the test sets the
 * flag and then opens the home screen anew.
 */
using Numora.Board;
using Numora.Home;
using Numora.Screens.Features;
using Tolvane.Core;
using Tolvane.Players;
using Tolvane.Screens;

namespace Numora.Tests.Rewards;

public sealed class SoonButtonTests : LevelRun
{
    [Fact]
    public void Makers_choose_the_series_on_the_home_screen()
    {
        Assert.Null(Game.Host.Stage.Root.GetInChildren<LevelDropdownBtn>());
        // Set before the home screen is opened below, where the dropdown is then expected.
        DependencyProvider.TryGetInstance<UserDataHandler>()!.IsSuperUser = true;
        Open(LevelMode.Relax, 1);
        Game.Finish(ScreenManager.OpenScreenAsync<HomeScreen>());
        Game.Advance(1);

        var dropdown = Game.Host.Stage.Root.GetInChildren<LevelDropdownBtn>()!;
        Game.Tap(dropdown.Node);
        Game.Advance(0.5);
        Assert.True(dropdown.GetActiveState());
        // Entry 1 is the Expert series; choosing it must store the mode, close the list and change
        // its label.
        Game.Tap(dropdown.ModeTexts[1].Node);
        Game.Advance(0.5);
        Assert.Equal((LevelMode.Expert, false, "Expert Level 1"), (Player.LastOpenedLevelMode, dropdown.IsActive, dropdown.LevelText.Text));

        Game.Tap(Game.Host.Stage.Root.GetInChildren<BrainMasterButton>()!.Node);
        Game.Advance(0.5);
        Assert.True(Game.Shows("Coming Soon!"));
    }
}

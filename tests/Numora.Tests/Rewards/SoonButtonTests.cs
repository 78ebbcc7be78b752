/*
 * Covers buttons that answer with a "Coming Soon!" message, and the series dropdown on the home
 * screen that needs IsSuperUser. Each test opens a real screen, taps nodes found on the stage, and
 * then reads the texts shown, the recorded tracks or the player's progress.
 */
using Numora.Board;
using Numora.Home;
using Numora.LevelComplete;
using Numora.Quests;
using Numora.Screens.Features;
using Numora.Tests.Play;
using Tolvane.Core;
using Tolvane.Players;
using Tolvane.Screens;

namespace Numora.Tests.Rewards;

public sealed class SoonButtonTests : LevelRun
{
    [Fact]
    public void Until_there_are_quests_their_button_after_a_level_says_so()
    {
        Game.Finish(ScreenManager.OpenScreenAsync<RelaxLevelCompleteScreen>(new BaseLevelCompleteScreenData()));
        Game.Advance(8);
        var screen = (RelaxLevelCompleteScreen)ScreenManager.GetTopScreen()!;
        // Both buttons are in the feature list and only their active state differs. Single also
        // fails if either is missing or there twice.
        var soon = screen.Features.All.OfType<DailyTaskButton>().Single();
        Assert.Equal((true, false), (soon.Node.ActiveInHierarchy, screen.Features.All.OfType<DailyQuestButton>().Single().Node.ActiveInHierarchy));

        Game.Tap(soon.Node);
        Game.Advance(0.5);
        Assert.True(Game.Shows("Coming Soon!"));
        Assert.Contains(Tracks.Rows, row => row.Contains("daily_quest locked False"));
        Assert.Contains(Tracks.Rows, row => row.Contains("coming_soon click"));
        // The message has to go by itself, within three and a half seconds of the tap.
        Game.Advance(3);
        Assert.False(Game.Shows("Coming Soon!"));
    }

    [Fact]
    public void Makers_choose_the_series_on_the_home_screen()
    {
        Assert.Null(Game.Host.Stage.Root.GetInChildren<LevelDropdownBtn>());
        // Set before the home screen opens, which is where the dropdown is looked for below.
        DependencyProvider.TryGetInstance<UserDataHandler>()!.IsSuperUser = true;
        Open(LevelMode.Relax, 1);
        Game.Finish(ScreenManager.OpenScreenAsync<HomeScreen>());
        Game.Advance(1);

        var dropdown = Game.Host.Stage.Root.GetInChildren<LevelDropdownBtn>()!;
        Game.Tap(dropdown.Node);
        Game.Advance(0.5);
        Assert.True(dropdown.GetActiveState());
        // The entry at index 1 is Expert. Choosing it has to store the mode, close the list and
        // replace the Relax level opened above in the text.
        Game.Tap(dropdown.ModeTexts[1].Node);
        Game.Advance(0.5);
        Assert.Equal((LevelMode.Expert, false, "Expert Level 1"), (Player.LastOpenedLevelMode, dropdown.IsActive, dropdown.LevelText.Text));

        Game.Tap(Game.Host.Stage.Root.GetInChildren<BrainMasterButton>()!.Node);
        Game.Advance(0.5);
        Assert.True(Game.Shows("Coming Soon!"));
    }
}

/*
 * Presses the last button in each of the first 23 rows of the cheats panel, with a number, nothing
 * or letters in its fields, outside and inside a level. Open restores the starting point before
 * each tool, because the previous one may have closed the panel or restarted the game. What a tool
 * does is not checked, but a wrong entry has to be answered.
 */
using Engine.Hosting;
using Engine.Widgets;
using Numora.Board;
using Numora.DeveloperTools;
using Numora.Play.Series;
using Playtest;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Tests.DeveloperTools;

public sealed class PanelTests : RunningGame
{
    /// <summary>
    /// A panel that is closing counts as gone, so no tool is pressed on it.
    /// </summary>
    private static CheatsPopup? Panel => GameHost.Require().Stage.FindAnywhere<CheatsPopup>() is { IsClosing: false } open ? open : null;

    /// <summary>The running game fails the test over anything that throws or is reported.</summary>
    [Theory]
    [InlineData("3", false)]
    [InlineData("", false)]
    [InlineData("abc", false)]
    [InlineData("3", true)]
    [InlineData("", true)]
    [InlineData("abc", true)]
    public void Every_tool_takes_any_entry(string entry, bool isInLevel)
    {
        // Tools are addressed by their place in the panel, so this number has to grow with the
        // panel for new rows at the end to be tested.
        for (var tool = 0; tool < 23; tool++)
        {
            Open(isInLevel);
            // Taken after Open, since the panel may be a new one with new rows.
            var row = Panel!.Widgets.Container.Children[tool];
            var fields = row.GetAllInChildren<InputField>().ToList();
            fields.ForEach(field => field.Text = entry);
            row.GetAllInChildren<VelkoButton>().Last().Click();
            Game.Step();
            // An answer is expected from rows with fields for entries other than 3, and only if
            // the panel is still open one frame after the click.
            if (fields.Count > 0 && entry != "3" && Panel is { } panel)
                Assert.True(panel.AnswerPlate.ActiveSelf, $"{row.Name} says nothing about \"{entry}\"");
            Game.Advance(3);
        }
    }

    /// <summary>Some tools close the panel, leave the level or restart the game.</summary>
    private void Open(bool isInLevel)
    {
        // A tool may have restarted the game, so the start has to be over and the top screen at
        // rest before anything is opened.
        Game.AdvanceUntil(() => GameStart.IsOver() && ScreenManager.GetTopScreen() is { IsIntroCompleted: true });
        // The panel is kept if it is open and the top screen is a level exactly when one is
        // wanted.
        if (Panel != null && ScreenManager.GetTopScreen() is ModeGameplayScreen == isInLevel)
            return;
        if (!isInLevel)
        {
            Game.Finish(ScreenManager.OpenPopupByTypeAsync(typeof(CheatsPopup), new ZumScreenData()));
            return;
        }

        Game.Finish(ScreenManager.OpenScreenAsync<ModeGameplayScreen>(new ModeGameplayScreenData(0, LevelMode.Relax, isRestart: false)));
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is ModeGameplayScreen { Board: not null, IsIntroCompleted: true });
        ((ModeGameplayScreen)ScreenManager.GetTopScreen()!).CheatsBtn();
        Game.AdvanceUntil(() => Panel != null);
    }
}

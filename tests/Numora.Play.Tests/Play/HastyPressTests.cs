/*
 * Checks that taps left over from entering a level do not use up a helper. The test stocks three
 * of each helper, notes where the hint button lies, enters a level in the given way and keeps
 * tapping that spot. TakeWay only sets the change going and does not wait for the board, so that
 * the taps fall into the middle of it. The stock and the cells must be untouched, and only a later
 * tap may count.
 */
using System.Numerics;
using Numora.Board;
using Numora.Daily;
using Numora.Duels;
using Numora.Duels.Match;
using Numora.Duels.Opponents;
using Numora.Economy;
using Numora.LevelComplete;
using Numora.Play.Screens;
using Tolvane.Profiles;
using Tolvane.Screens;

namespace Numora.Tests.Play;

/// <summary>Who taps on, or taps twice, finds a helper under the pointer. It costs nothing.</summary>
public sealed class HastyPressTests : LevelRun
{
    /// <summary>
    /// Seconds between taps: 20 of them cover five seconds, long enough to run on into the opening
    /// of a level.
    /// </summary>
    private const double Pause = 0.25;

    [Theory]
    [InlineData("home, relax")]
    [InlineData("home, expert")]
    [InlineData("after a level")]
    [InlineData("after a level, while rewards fly")]
    [InlineData("the words of a chapter")]
    [InlineData("start over")]
    [InlineData("calendar")]
    [InlineData("duel")]
    public void No_way_into_a_level_leads_on_to_a_helper(string way)
    {
        Own(NumoraInventory.HintPowerUp, 3);
        Own(NumoraInventory.PickHintPowerUp, 3);
        Open(LevelMode.Relax, 12);
        Place(1);
        // Kept as a point and not as a node, because the taps must land there whatever screen is
        // on top.
        var helper = PlaceOf("Controls/hint");
        foreach (var taps in new[] { 1, 20 })
        {
            TakeWay(way);
            for (var tap = 0; tap < taps; tap++)
            {
                Game.Advance(Pause);
                Game.Tap(helper);
            }

            // Stops at the first moment when the board exists and nothing shields it from touches.
            // The tap that follows is the earliest that could reach the helper.
            Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is BaseGameplayScreen { Board: not null, TouchAvoider.ActiveSelf: false });
            Game.Tap(helper);
            Game.Advance(2);
            Assert.DoesNotContain(Board.GridController.InputCells, cell => cell.powerupUsedValue.Length > 0);
            Assert.Equal((3, 3), (Count(NumoraInventory.HintPowerUp), Count(NumoraInventory.PickHintPowerUp)));
        }

        // The counter-check: once the board has stood for two seconds the same tap does use a
        // hint. Without it the test would also pass if the spot missed the button.
        Game.Tap(helper);
        Game.Advance(2);
        Assert.Equal(2, Count(NumoraInventory.HintPowerUp));
    }

    private Vector2 PlaceOf(string node)
    {
        var centre = Game.Find(node).Rect.WorldCentre;
        return new Vector2(centre.X, centre.Y);
    }

    private void TakeWay(string way)
    {
        // The names must match those in the theory's data; any other would leave the current
        // screen open.
        switch (way)
        {
            case "home, relax":
            case "home, expert":
                ScreenManager.OpenHomeScreen();
                Game.Advance(2);
                // The braces are part of the node's name; nothing is filled in here.
                Game.Tap(way == "home, relax" ? "Relax Level {0}/Face" : "Expert Level {0}/Face");
                break;
            case "after a level":
            case "after a level, while rewards fly":
                Game.Finish(ScreenManager.OpenScreenAsync<RelaxLevelCompleteScreen>(new BaseLevelCompleteScreenData { CoinsCount = 5 }));
                // After 15 seconds the rewards have landed, after one they are still on their way.
                Game.Advance(way == "after a level" ? 15 : 1);
                Game.Tap("Level {0}/Face");
                break;
            case "the words of a chapter":
                Game.Finish(ScreenManager.OpenScreenAsync<ChapterIntroScreen>(new ChapterIntroScreenData()));
                Game.Advance(5);
                Game.Tap("TapToContinue");
                break;
            case "start over":
                // Starting over needs a level under way, so one is opened and begun first.
                Open(LevelMode.Relax, 12);
                Place(1);
                Game.Advance(1);
                Game.Tap("Controls/reset");
                Game.Advance(0.5);
                Game.Tap("Start over/Face");
                break;
            case "calendar":
                var calendar = Game.Finish(ScreenManager.OpenScreenAsync<DailyChallengeScreen>()).Screen;
                // Clicks the buttons directly and lets no time pass, so the way into the level has
                // only just begun when the taps start.
                calendar.Calendar.DateItems.First(item => item.IsPlayable).Button.Click();
                calendar.PlayButton.Click();
                break;
            case "duel":
                var opponent = new BattleModeOpponentData(new PlayerProfile("QuietQuokka", "CA", IsFromPlayerCountry: false), BattleModeLeague.Silver3);
                Game.Finish(ScreenManager.OpenScreenAsync<BattleModeGameplayScreen>(new BattleModeGameplayScreenData(
                    0, "Player", new BotBattleModeOppManager(opponent, new BotSchedule(60, [60], [])))));
                break;
        }
    }
}

/*
 * Counts the pictures drawn over a stretch of game time, to show that movement goes on while a
 * player is there and ends when nobody does anything. Most tests bring up something that moves,
 * expect many draws at first, wait twenty seconds or more and then expect next to none. The last
 * one runs the game asleep and checks that its clock still keeps up.
 */
using System.Numerics;
using Engine.Input;
using Numora.Board;
using Numora.Constants;
using Numora.Home;
using Numora.LevelComplete;
using Numora.Quests;
using Numora.Store;
using Numora.Store.Multiplier;
using Playtest;
using Tolvane.Core;
using Tolvane.Quests;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;
using Tolvane.Timing;

namespace Numora.Tests.Screens;

/// <summary>A game that nobody plays draws nothing, and so costs nothing.</summary>
public sealed class RestingTests : LevelRun
{
    [Fact]
    public void Home_breathes_for_the_player_and_rests_without()
    {
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is HomeScreen);
        Game.Advance(2);
        // Proves first that there is movement, without which the rest below would mean nothing.
        // Five seconds at sixty frames would make 300 draws, so home also has to manage with fewer
        // than one a frame.
        Assert.InRange(DrawsIn(5), 30, 200);
        Game.Advance(25);
        Assert.InRange(DrawsIn(10), 0, 1);

        // A moved pointer is enough to count as a player and wakes the screen.
        Game.Feed.PointerMoved(0, new Vector2(5, 5), isMouse: true);
        Game.Advance(2);
        Assert.InRange(DrawsIn(5), 30, 200);

        // Losing the focus must stop the movement at once, without the wait that was needed above.
        Game.Focus(false);
        Assert.InRange(DrawsIn(10), 0, 1);
    }

    /// <summary>Where time is counted down, a picture a second is left.</summary>
    [Theory]
    [InlineData(typeof(NoAdsPopup))]
    [InlineData(typeof(VureRivuroTreasureLadderPopup))]
    [InlineData(typeof(W2EGatchaPopup))]
    public void What_swings_comes_to_rest(Type popup)
    {
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is HomeScreen);
        QuestsUpdater.UpdateProgress(new QuestProgressRequest(VureRivuroQuestType.CompleteEquations, 20, "test"));
        // Uses the same data as the tests of every screen, and plain data for a type without an
        // entry there.
        var data = EveryScreenTests.Arguments.GetValueOrDefault(popup)?.Invoke() ?? new ZumScreenData();
        Game.Finish(ScreenManager.OpenPopupByTypeAsync(popup, data));
        Game.Advance(6);
        Assert.InRange(DrawsIn(5), 100, 300);
        Game.Advance(20);
        // Ten seconds of countdown make ten draws, and two are left to spare.
        Assert.InRange(DrawsIn(10), 0, 12);
    }

    [Fact]
    public void A_guide_that_nobody_follows_comes_to_rest()
    {
        Game.Finish(ScreenManager.OpenScreenAsync<RelaxLevelCompleteScreen>(new BaseLevelCompleteScreenData()));
        Game.Advance(1);
        var guide = DependencyProvider.Get<VelkoSequenceRunner>().GetVelkoSequencer(GameTrackingConstants.TRACK_DC_FTUE)!;
        // The guide is started by hand, and its preparation must be finished before it plays.
        Game.Finish(guide.Initialization());
        guide.PlaySequence();
        Game.Advance(2);
        Assert.InRange(DrawsIn(5), 100, 300);
        Game.Advance(25);
        Assert.InRange(DrawsIn(10), 0, 12);
    }

    [Fact]
    public void A_chosen_cell_comes_to_rest()
    {
        Open(LevelMode.Relax, 16);
        Game.Press(Key.Down);
        Game.Press(Key.Enter);
        Game.Advance(1);
        // The chosen cell moves at first. Without a countdown on the board, at most one draw may
        // remain after the wait.
        Assert.InRange(DrawsIn(5), 100, 300);
        Game.Advance(20);
        Assert.InRange(DrawsIn(10), 0, 1);
    }

    [Fact]
    public void A_helper_asks_for_attention_only_in_a_window_that_has_it()
    {
        Open(LevelMode.Relax, 16);
        Game.Advance(2);
        Screen.HintPowerUp.PulsatePowerUp();
        Assert.InRange(DrawsIn(1), 30, 60);

        Game.Focus(false);
        // Half a second lets the pulse that is under way run out before the draws are counted.
        Game.Advance(0.5);
        Assert.InRange(DrawsIn(5), 0, 1);
    }

    [Fact]
    public void Asleep_it_misses_neither_a_second_nor_midnight()
    {
        // After hours away the game starts anew, which takes its time.
        Game.SkipTo(new DateTimeOffset(2026, 3, 5, 23, 30, 0, TimeSpan.Zero));
        Game.Advance(1);
        // The new start has to be over before the clock is moved again, so that the second jump
        // meets a game that is already running.
        Game.AdvanceUntil(() => GameStart.IsOver() && ScreenManager.GetTopScreen() is HomeScreen);
        Game.SkipTo(new DateTimeOffset(2026, 3, 5, 23, 58, 0, TimeSpan.Zero));
        Game.Advance(30);
        var time = DependencyProvider.Get<TimeManager>();
        var (played, midnight) = (time.GetTimeSpentInGame(), default(DateTimeOffset));
        // Stays at its default until the day changes, which is how the check after the first sleep
        // knows that midnight has not come too early.
        time.DayChangedDuringSessionAction += () => midnight = Game.Time.Now;

        // It is 23:58:30 here. After 88 seconds it is 23:59:58, still the old day, and the 5
        // seconds below lead to 00:00:03. The upper bound of five steps a second shows that the
        // game really sleeps, as sixty frames a second would make 5280.
        Assert.InRange(Game.AdvanceSleeping(88), 1, 88 * 5);
        Assert.Equal(default, midnight);
        Assert.InRange(Game.AdvanceSleeping(5), 1, 300);
        Assert.InRange(midnight, new(2026, 3, 5, 23, 59, 58, TimeSpan.Zero), new(2026, 3, 6, 0, 0, 2, TimeSpan.Zero));
        // The two sleeps make 93 seconds, all of which must count as time played.
        Assert.InRange(time.GetTimeSpentInGame() - played, 90, 100);
    }

    /// <summary>
    /// The renderer's counter runs on through the whole test, so only the difference tells what was
    /// drawn in this stretch.
    /// </summary>
    private long DrawsIn(double seconds)
    {
        var before = Game.Host.Renderer.DrawCount;
        Game.Advance(seconds);
        return Game.Host.Renderer.DrawCount - before;
    }
}

/*
 * Measures, in game time, how long the player waits between solving a board and being able to go
 * on. Solve sets the chapter's progress, opens a level and plays it to the end. The tests then
 * step the game through AdvanceUntil, which lets the worker threads finish first, and compare
 * readings of Game.Time.Realtime with an upper limit.
 */
using System.Numerics;
using Engine.Timing;
using Numora.Board;
using Numora.Chapters;
using Numora.Economy;
using Numora.Grants.Boxes;
using Numora.LevelComplete;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Tests.Rewards;

/// <summary>
/// How long the player waits between two boards. What the game asks in between is answered at once, but comes only when the
/// word after the level has gone.
/// </summary>
public sealed class TimeAfterLevelTests : LevelRun
{
    private static bool IsOver => ScreenManager.GetTopScreen() is BaseLevelCompleteScreen { BaseLevelCompleteAnimController.HasEnded: true };

    [Theory]
    [InlineData(1, false, 6)]
    [InlineData(40, false, 6.7)]
    [InlineData(40, true, 10)]
    public void The_way_on_is_open_after_a_few_seconds(int level, bool endsChapter, double longest)
    {
        Solve(level, endsChapter);
        var seconds = 0.0;
        var start = Game.Time.Realtime;
        // The condition runs again and again and adds up the time since its last run. Time counts
        // while no popup or the mystery box popup is open. Other popups are closed, and the time
        // up to then is left out because start is renewed either way.
        AdvanceUntil(() =>
        {
            if (ScreenManager.GetPopupIfAnyOpen() is null or MysteryBoxGrantPopup)
                seconds += Game.Time.Realtime - start;
            else
                ScreenManager.CloseAllPopups();
            start = Game.Time.Realtime;
            return IsOver;
        });
        Assert.InRange(seconds, 0, longest);
    }

    [Fact]
    public void One_click_leads_to_the_next_board_within_a_second()
    {
        Solve(40, endsChapter: false);
        AdvanceUntil(() =>
        {
            ScreenManager.CloseAllPopups();
            return ScreenManager.GetTopScreen() is BaseLevelCompleteScreen { IsIntroCompleted: true };
        });
        // The clock starts after the intro and after the popups are closed, so the limit of one
        // second covers just the tap and the opening of the next board.
        var start = Game.Time.Realtime;
        Game.Tap("Level {0}/Face");
        AdvanceUntil(() => ScreenManager.GetTopScreen() is Numora.Play.Screens.BaseGameplayScreen { Board: not null });
        Assert.InRange(Game.Time.Realtime - start, 0, 1);
    }

    [Fact]
    public void Taps_shorten_every_step()
    {
        Solve(2, endsChapter: false);
        var start = Game.Time.Realtime;
        while (ScreenManager.GetTopScreen() is not BaseLevelCompleteScreen)
        {
            // A round is one tap, one closing of popups and a wait of 0.2 seconds, so the limit of
            // 1.2 seconds leaves room for about six rounds.
            Game.Tap(new Vector2(20, 1300));
            ScreenManager.CloseAllPopups();
            var next = Game.Time.Realtime + 0.2;
            AdvanceUntil(() => Game.Time.Realtime >= next);
        }

        Assert.InRange(Game.Time.Realtime - start, 0, 1.2);
    }

    /// <summary>Only the game's time counts, not that of the machine: other threads are done before each frame.</summary>
    private void AdvanceUntil(Func<bool> condition) => Game.AdvanceUntil(() =>
    {
        Game.StandUntil(() => !Workers.AreBusy);
        return condition();
    });

    private void Solve(int level, bool endsChapter)
    {
        Open(LevelMode.Relax, level);
        var (_, progress, target) = DependencyProvider.TryGetInstance<ChaptersProgressManager>()!.GetChapterProgress();
        // If the chapter is to end, one less is granted and the solved board supplies the last
        // step: at 3 of 10, 6 are granted instead of 7. Otherwise the chapter is filled here and
        // concluded below, before the board is played.
        DependencyProvider.TryGetInstance<SignalBus>()!.Fire(new GrantChapterProgressSignal(target - progress - (endsChapter ? 1 : 0)));
        // The second chapter is longer than a level.
        if (!endsChapter)
        {
            DependencyProvider.TryGetInstance<EconomyManager>()!.ConcludeChapter();
            DependencyProvider.TryGetInstance<ChaptersProgressManager>()!.MarkIntroduced();
        }

        Place();
        Game.AdvanceUntil(() => Screen.IsLevelCompleted);
    }
}

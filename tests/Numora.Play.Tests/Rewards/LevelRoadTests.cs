/*
 * Plays levels from the solved board through the completion screen to the next board and compares
 * coins, level, chapter and progress with a small model. Signal handlers set up in the constructor
 * record the equations of the last level and the stars earned. Model.Now reads the real state,
 * Model.Solve computes what one level should make of it, and GoOn takes the way that is offered. A
 * test reads the model before solving and compares it after GoOn, when the rewards have been paid.
 */
using Numora.Board;
using Numora.Chapters;
using Numora.Economy;
using Numora.LevelComplete;
using Numora.Look;
using Numora.Screens;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.Tests.Rewards;

/// <summary>The road from a solved board to the next one, held against what the rewards should come to.</summary>
public sealed class LevelRoadTests : LevelRun
{
    /// <summary>The way over the end of a chapter, without a tap.</summary>
    private const int Quarters = 80;

    private readonly ChaptersProgressDataAsset _targets;
    /// <summary>
    /// Overwritten by each completed level, so it must be read after Solve and before the next one.
    /// </summary>
    private int _equations;
    private long _stars;

    public LevelRoadTests()
    {
        _targets = Game.Finish(Game.Host.Content.Load<ChaptersProgressDataAsset>(ChaptersProgressDataAsset.Key).AsTask());
        var signals = DependencyProvider.TryGetInstance<SignalBus>()!;
        signals.Register<LevelCompleteSignal>(signal => _equations = signal.Equations.Count);
        signals.Register<WeeklyBotLeaderboardIncrementPlayerScoreSignal>(signal => _stars += signal.Increment);
    }

    private static ChaptersProgressManager Chapters => DependencyProvider.TryGetInstance<ChaptersProgressManager>()!;

    /// <summary>
    /// Sums the quantities whatever the item is, so it equals the coins of a box as long as the box
    /// holds nothing else.
    /// </summary>
    private static int BoxCoins => DependencyProvider.TryGetInstance<EconomyManager>()!.Settings.ChapterRewards.Sum(item => item.Quantity);

    [Fact]
    public void Ten_levels_in_a_row_come_to_what_they_are_worth()
    {
        Open(LevelMode.Relax, 1);
        // Fills some chapters ahead: they follow one at a time.
        DependencyProvider.TryGetInstance<SignalBus>()!.Fire(new GrantChapterProgressSignal(60));
        // Taken after the grant, so the progress may already exceed the target of the current
        // chapter.
        var model = Model.Now();
        for (var level = 0; level < 10; level++)
        {
            Solve();
            model = model.Solve(_equations, _targets, BoxCoins);
            GoOn();
            Assert.Equal(model, Model.Now());
            Assert.Equal(level + 1, Screen.LevelIndex);
        }

        // Makes sure that the ten levels really crossed several chapter ends, as the comparisons
        // above would also pass without one.
        Assert.True(model.Chapter >= 4);
    }

    /// <summary>Every quarter second of the way, over the end of a chapter.</summary>
    [Fact]
    public void A_tap_at_any_moment_changes_neither_the_rewards_nor_the_way()
    {
        // A sample of 8 steps by 80 / 8 = 10 quarters, so the taps come at 0, 2.5, 5 and so on up
        // to 17.5 seconds; the whole run steps by one.
        for (var quarter = 0; quarter < Quarters; quarter += Quarters / LongCheck.Count(sample: 8, whole: Quarters))
        {
            var before = BeginAtTheEndOfAChapter();
            // Counted before solving, while the tiles are still in the rack; each is worth 5
            // stars.
            var expectedStars = 5 * Board.RackController.TotalTilesInRack;
            Solve();
            Game.Advance(quarter * 0.25);
            Tap();
            Game.Advance(0.1);
            Tap();
            GoOn();
            // The quarter is part of both sides so that a failure names the moment of the tap.
            Assert.Equal((quarter, before.Solve(_equations, _targets, BoxCoins)), (quarter, Model.Now()));
            Assert.Equal(expectedStars, _stars);
        }
    }

    [Fact]
    public void The_next_chapter_is_offered_until_it_was_taken()
    {
        BeginAtTheEndOfAChapter();
        Solve();
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is BaseLevelCompleteScreen);
        GoHome();
        // Opened with empty data, so the offer must come from the saved chapter state and not from
        // the level just solved.
        Game.Finish(ScreenManager.OpenScreenAsync<RelaxLevelCompleteScreen>(new BaseLevelCompleteScreenData()));
        Assert.True(Game.Shows("Next chapter"));
        GoHome();
        Game.Tap("Relax Level {0}/Face");
        Game.AdvanceUntil(() => Game.Shows("Tap to continue"));
        Assert.True(Game.Shows(Theme.Style.Chapters[Chapters.ChapterIndex].Name));
    }

    private void GoHome()
    {
        ScreenManager.OpenHomeScreen();
        Game.Advance(2);
    }

    private Model BeginAtTheEndOfAChapter()
    {
        var (_, progress, target) = Chapters.GetChapterProgress();
        // Leaves one step to the target: at 3 of 10 it grants 6. The next solved equation then
        // fills the chapter. The progress must be below the target beforehand.
        DependencyProvider.TryGetInstance<SignalBus>()!.Fire(new GrantChapterProgressSignal(target - progress - 1));
        Open(LevelMode.Relax, 1 + Player.RelaxLevelIndex);
        // Reset after opening, so that stars of an earlier round do not count.
        _stars = 0;
        return Model.Now();
    }

    private void Solve()
    {
        Place();
        Game.AdvanceUntil(() => Screen.IsLevelCompleted);
    }

    private void Tap() => Game.Tap(new System.Numerics.Vector2(60, 128));

    /// <summary>Takes whatever way is offered, as a player does.</summary>
    private void GoOn()
    {
        Game.AdvanceUntil(HasArrived, 60);
        Game.Advance(0.5);
        if (Game.Shows("Next chapter"))
        {
            // A full chapter leads through its introduction, which has to be tapped away before
            // the board opens.
            Game.Tap("Next chapter");
            Game.AdvanceUntil(() => Game.Shows("Tap to continue"), 20);
            Game.Advance(1);
            Game.Tap("TapToContinue");
        }
        else
            ((BaseLevelCompleteScreen)ScreenManager.GetTopScreen()!).NextLevelButton.Click();
        AwaitBoard();
    }

    /// <summary>Now and then the game asks something on the way.</summary>
    private bool HasArrived()
    {
        (ScreenManager.GetPopupIfAnyOpen() as QuorrelPopup)?.Close();
        // Being on top is not enough: the animation must have ended before a button is pressed.
        return ScreenManager.GetTopScreen() is BaseLevelCompleteScreen { BaseLevelCompleteAnimController.HasEnded: true };
    }

    private readonly record struct Model(int Coins, int Level, int Chapter, int Progress)
    {
        /// <summary>
        /// LevelRun.Coins is written out because plain Coins would mean the record's own property.
        /// </summary>
        public static Model Now() => new(LevelRun.Coins, Player.RelaxLevelIndex, Chapters.ChapterIndex, Chapters.GetChapterProgress().Progress);

        public Model Solve(int equations, ChaptersProgressDataAsset targets, int boxCoins)
        {
            var solved = this with { Coins = Coins + equations, Level = Level + 1, Progress = Progress + equations };
            var target = targets.GetTotalProgress(Chapter);
            // At most one chapter opens for each level and the surplus is carried over: progress
            // 27 with a target of 10 gives the next chapter with 17, which may again be more than
            // its target.
            return solved.Progress < target
                ? solved
                : solved with { Coins = solved.Coins + boxCoins, Chapter = Chapter + 1, Progress = solved.Progress - target };
        }
    }
}

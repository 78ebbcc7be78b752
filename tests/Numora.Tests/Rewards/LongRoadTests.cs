/*
 * Plays a row of levels and compares the game after each one with a State worked out by hand.
 * Solve turns the expected State into the next one from two inputs: the chapter's target, read
 * before the level is solved, and _equations, which a signal handler sets when the level
 * completes. Restarts fall at random points before and after solving, and each goes through
 * Continue, which opens the level and registers the handler again. A restart must therefore never
 * change the expected numbers.
 */
using Numora.Board;
using Numora.Chapters;
using Numora.Economy;
using Playtest;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Inventory;

namespace Numora.Tests.Rewards;

/// <summary>Many levels in a row, with the game closed and started again wherever it happens to be.</summary>
public sealed class LongRoadTests : IDisposable
{
    private readonly Session _session = new(Path.Combine(AppContext.BaseDirectory, "long-road"));
    /// <summary>
    /// The fixed seed gives the same restarts and waits in each run, so a failure can be repeated.
    /// </summary>
    private readonly Random _random = new(7);
    private int _equations;

    [Fact]
    public void Levels_chapters_and_coins_survive_every_restart()
    {
        Verbs.Run("size 118 256", _session);
        Verbs.Run("skip-tutorial", _session);
        Continue();
        var expected = State.Now();
        for (var level = 0; level < LongCheck.Count(sample: 10, whole: 30); level++)
        {
            // About one level in three is interrupted after one tile. The expected State stays as
            // it is, because nothing has been solved yet.
            if (_random.Next(3) == 0)
                Restart(() => Verbs.Run("place 1", _session));
            // Has to be read before solving: the last level of a chapter moves the game on to the
            // next chapter and its target.
            var target = State.ChapterTarget;
            Verbs.Run("place 99", _session);
            _session.Game.Advance(0.1);
            // The signal must have arrived by now, or Solve would count the equations of the level
            // before.
            expected = expected.Solve(_equations, target);
            // Half of the time the game is closed up to 25 seconds into whatever follows a level,
            // otherwise the usual way on is taken.
            if (_random.Next(2) == 0)
                Restart(() => _session.Game.Advance(_random.NextDouble() * 25));
            else
                WayOn.Follow(_session.Game, new BoardPlayer(_session.Game));
            // The level is on both sides only so that a failure tells the round.
            Assert.Equal((level, expected), (level, State.Now()));
        }

        Assert.True(_session.EndsWell());
    }

    public void Dispose() => _session.Dispose();

    private void Restart(Action before)
    {
        before();
        _session.Restart();
        Continue();
    }

    private void Continue()
    {
        Verbs.Run("level relax", _session);
        _session.Game.Advance(2);
        // The handler is registered after each start, on the bus that the running game provides.
        DependencyProvider.TryGetInstance<SignalBus>()!.Register<LevelCompleteSignal>(signal => _equations = signal.Equations.Count);
    }

    private readonly record struct State(int Coins, int Level, int Chapter, int Progress)
    {
        private static ChaptersProgressManager Chapters => DependencyProvider.TryGetInstance<ChaptersProgressManager>()!;

        public static int ChapterTarget => Chapters.GetChapterProgress().Target;

        public static State Now() => new(
            DependencyProvider.TryGetInstance<InventoryManager>()!.GetCountForItem(NumoraInventory.Coins),
            DependencyProvider.TryGetInstance<PlayerProgressManager>()!.RelaxLevelIndex,
            Chapters.ChapterIndex,
            Chapters.GetChapterProgress().Progress);

        /// <summary>One coin and one drop for each equation, and a box at the end of a chapter.</summary>
        public State Solve(int equations, int target)
        {
            var solved = this with { Coins = Coins + equations, Level = Level + 1, Progress = Progress + equations };
            // With 20 coins, progress 8 and target 10, three equations give 23 coins and progress
            // 11. That reaches the target, so the box makes it 33 coins, the chapter goes up by
            // one and progress 1 is carried over. Reaching the target exactly ends the chapter
            // too, with progress 0.
            return solved.Progress < target
                ? solved
                : solved with { Coins = solved.Coins + 10, Chapter = Chapter + 1, Progress = solved.Progress - target };
        }
    }
}

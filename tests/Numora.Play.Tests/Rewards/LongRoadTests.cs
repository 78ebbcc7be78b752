/*
 * Plays a long run of Relax levels, restarts the game at random moments and compares the saved
 * state with a running expectation. Before some levels a restart comes with one tile placed, and
 * after a solution the way on is either followed or cut off by a restart. Continue opens the board
 * again and reconnects the signal handler, so it must run after each start. The expectation is
 * carried from level to level, so a loss or a double payment shows at once.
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
public sealed class LongRoadTests() : PlayedGame("long-road")
{
    /// <summary>
    /// A fixed seed gives the same restarts in each run, so a failure can be repeated.
    /// </summary>
    private readonly Random _random = new(7);
    private int _equations;

    [Fact]
    public void Levels_chapters_and_coins_survive_every_restart()
    {
        Do("size 118 256", "skip-tutorial");
        Continue();
        var expected = State.Now();
        for (var level = 0; level < LongCheck.Count(sample: 10, whole: 30); level++)
        {
            // Placing one tile and restarting must change none of the four compared values, so the
            // expectation stays as it is.
            if (_random.Next(3) == 0)
                Restart(() => Do("place 1"));
            // Read before solving, because afterwards the next chapter with its own target may be
            // open.
            var target = State.ChapterTarget;
            Do("place 99");
            Session.Game.Advance(0.1);
            expected = expected.Solve(_equations, target);
            // The cut falls somewhere in the first 25 seconds after the solution, so rewards may
            // be shown, half paid or done by then.
            if (_random.Next(2) == 0)
                Restart(() => Session.Game.Advance(_random.NextDouble() * 25));
            else
                WayOn.Follow(Session.Game, new BoardPlayer(Session.Game));
            // The level number is on both sides just to name the round in a failure.
            Assert.Equal((level, expected), (level, State.Now()));
        }

        Assert.True(Session.EndsWell());
    }

    private void Restart(Action before)
    {
        before();
        Session.Restart();
        Continue();
    }

    private void Continue()
    {
        Do("level relax");
        Session.Game.Advance(2);
        // A restart brings a new signal bus, and a handler on the old one would leave _equations
        // at its last value.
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
            return solved.Progress < target
                ? solved
                : solved with { Coins = solved.Coins + 10, Chapter = Chapter + 1, Progress = solved.Progress - target };
        }
    }
}

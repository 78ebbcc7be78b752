/*
 * Measures the leaderboard of the running game: the climb after a level, then the standings as
 * they open and scroll. The first climb is reported alone, before anything has been painted for
 * it; five more are merged into the best time for each frame. Climb really earns stars each time,
 * so the standings shown at the end include those of all the climbs.
 */
using Engine.Hosting.Headless;
using Numora;
using Numora.Home;
using Numora.Leaderboard;
using Playtest;
using Tolvane.Core;
using Tolvane.Screens;

namespace FrameBench;

/// <summary>The climb after a level, at its first time and when everything about it is known, and the standings.</summary>
internal static class LeagueBench
{
    private const int Stars = 45;
    private const int Repeats = 5;

    /// <summary>Until the popup has closed by itself.</summary>
    private const int Frames = 330;

    public static IEnumerable<Figure> Run(HeadlessOptions window)
    {
        using var game = new HeadlessGame(window);
        game.SkipFirstSteps();
        NumoraGame.Start(game.Host);
        game.AdvanceUntil(() => ScreenManager.GetTopScreen() is HomeScreen { IsIntroCompleted: true });
        game.Advance(2);
        yield return new Figure("the first climb after a level: slowest frame", Climb(game).Max(), 50);

        // MaxValue loses against any real time, so the first run fills the list.
        var best = Enumerable.Repeat(double.MaxValue, Frames).ToArray();
        for (var run = 0; run < Repeats; run++)
            best = best.Zip(Climb(game), Math.Min).ToArray();
        yield return new Figure("a later climb: slowest frame", best.Max(), 33);
        // Middle sorts the array in place, after which an index no longer names a frame; it has to
        // come after the merging.
        yield return new Figure("a later climb: middle frame", Figure.Middle(best), 16);

        ScreenManager.OpenPopup<LeaguesLeaderboardPopup>();
        var opening = Enumerable.Range(0, 25).Select(_ => Figure.Time(() => game.Step())).ToArray();
        yield return new Figure("standings that open for the first time: slowest frame", opening.Max(), 50);

        game.Advance(1);
        var list = ((LeaguesLeaderboardPopup)ScreenManager.GetPopupIfOpen(typeof(LeaguesLeaderboardPopup))!).List;
        // The list swings between 0 and 800, so the step has new rows to show.
        yield return new Figure(
            "standings that scroll", Figure.Median(() => game.Step(), frame => list.Scrolled = 400 + 400 * MathF.Sin(frame / 12f)), 16);
    }

    /// <summary>
    /// Returns the length of each frame after the popup was opened; the opening call itself is not
    /// timed. ToArray plays the frames here, before the caller goes on.
    /// </summary>
    private static double[] Climb(HeadlessGame game)
    {
        var leagues = DependencyProvider.Get<LeaguesLeaderboardGameManager>();
        // Earn comes first: its result goes to the popup as the state before, and the panels read
        // after it are the new state.
        var before = leagues.Earn(Stars);
        ScreenManager.OpenPopup<GameOverLeaderBoardPopup>(new GameOverLeaderBoardPopupData(before, leagues.GetCurrentPlayerPanels(), Stars));
        return Enumerable.Range(0, Frames).Select(_ => Figure.Time(() => game.Step())).ToArray();
    }
}

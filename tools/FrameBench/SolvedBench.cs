using Engine.Hosting.Headless;
using Numora.Board;
using Numora.LevelComplete;
using Numora.Play.Series;
using Playtest;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens;

namespace FrameBench;

/// <summary>The real game from the last tile of a large board until the rewards have arrived.</summary>
internal static class SolvedBench
{
    private const int Level = 29;

    /// <summary>One frame in twenty may take longer.</summary>
    private const double Share = 0.95;

    /// <summary>More than any way on takes.</summary>
    private const int MostFrames = 6000;

    public static IEnumerable<Figure> Run(HeadlessOptions window)
    {
        using var game = new HeadlessGame(window);
        game.SkipFirstSteps();
        game.StartNumora();
        // Films and breaks wait for an answer.
        DependencyProvider.ReplaceInstance<AdsManager>(new PretendedAds());

        // The first level is not measured: its code is still being compiled.
        Solve(game, 0);
        Measure(game, () => IsEnd(game));
        Solve(game, Level);
        yield return new Figure("light through a solved board, 95 of 100 frames", Measure(game, () => IsPast(game)), 16);
        // The slowest are those in which a popup and the screen below it fade: the whole window, drawn without a graphics card.
        yield return new Figure("rewards on their way after it, 95 of 100 frames", Measure(game, () => IsEnd(game)), 16);
    }

    private static bool IsEnd(HeadlessGame game) =>
        IsPast(game) && ScreenManager.GetTopScreen() is BaseLevelCompleteScreen { BaseLevelCompleteAnimController.HasEnded: true };

    /// <summary>Answers what asks on the way to the next screen.</summary>
    private static bool IsPast(HeadlessGame game)
    {
        if (game.Shows("Submit"))
            game.Press(Engine.Input.Key.Escape);
        if (game.Shows("Continue"))
            game.Press(Engine.Input.Key.Enter);
        return ScreenManager.GetTopScreen() is BaseLevelCompleteScreen;
    }

    private static void Solve(HeadlessGame game, int level)
    {
        ScreenManager.OpenScreen<ModeGameplayScreen>(new ModeGameplayScreenData(level, LevelMode.Expert, isRestart: false));
        game.AdvanceUntil(() => ScreenManager.GetTopScreen() is ModeGameplayScreen { Board: not null, IsIntroCompleted: true });
        game.Advance(6);
        new BoardPlayer(game).Solve();
        game.Advance(2.5);
        if (game.Shows("Submit"))
            game.Press(Engine.Input.Key.Escape);
    }

    private static double Measure(HeadlessGame game, Func<bool> isOver)
    {
        var times = new List<double>();
        while (!isOver())
        {
            if (times.Count > MostFrames)
                throw new TimeoutException($"The way on does not end. Visible: {game.VisibleTexts}");

            // Frames in which nothing moves are over long before a picture is painted.
            HeadlessGame.AwaitWorkers();
            times.Add(Figure.Time(() => game.Step()));
        }

        times.Sort();
        return times[(int)(times.Count * Share)];
    }
}

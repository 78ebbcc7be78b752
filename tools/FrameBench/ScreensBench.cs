using Engine.Hosting.Headless;
using Numora;
using Numora.Board;
using Numora.Home;
using Numora.Look.Widgets;
using Numora.Play.Series;
using Numora.Settings;
using Numora.Store;
using Playtest;
using Tolvane.Screens;

namespace FrameBench;

/// <summary>The frames in which screens of the running game come and go.</summary>
internal static class ScreensBench
{
    private const int Repeats = 9;

    /// <summary>The longest transition, with some rest.</summary>
    private const int Frames = 24;

    public static IEnumerable<Figure> Run()
    {
        using var game = new HeadlessGame();
        game.SkipFirstSteps();
        NumoraGame.Start(game.Host);
        game.AdvanceUntil(() => ScreenManager.GetTopScreen() is HomeScreen { IsIntroCompleted: true });
        AwaitLandscapes(game);
        yield return MeasureFirst(game);
        foreach (var tab in new[] { "DailyChallengeFeature", "BattleModeFeature", "StoreFeature", "HomeFeature" })
        {
            game.Tap(tab);
            AwaitLandscapes(game);
        }

        yield return Measure(game, "a tab that slides in", () => game.Tap("DailyChallengeFeature"), () => game.Tap("HomeFeature"));
        yield return Measure(game, "a tab that slides back", () => game.Tap("HomeFeature"), () => game.Tap("DailyChallengeFeature"));
        game.Tap("HomeFeature");
        game.Advance(1);
        yield return Measure(game, "settings that open", () => ScreenManager.OpenPopup<SettingsPopup>(), ScreenManager.CloseAllPopups);
        yield return Measure(game, "settings that close", ScreenManager.CloseAllPopups, () => ScreenManager.OpenPopup<SettingsPopup>());
        ScreenManager.CloseAllPopups();
        yield return Measure(game, "the store that opens", () => StoreDoor.Open("bench"), ScreenManager.CloseAllPopups);
        ScreenManager.CloseAllPopups();
        yield return Measure(game, "the largest level that opens", () => Open(LevelMode.Expert, 149), () => ScreenManager.OpenScreen<HomeScreen>()) with { Limit = 25 };
    }

    /// <summary>All pictures of the popup have to be painted.</summary>
    private static Figure MeasureFirst(HeadlessGame game)
    {
        ScreenManager.OpenPopup<SettingsPopup>();
        var slowest = Enumerable.Range(0, Frames).Max(_ => Figure.Time(() => game.Step()));
        ScreenManager.CloseAllPopups();
        return new Figure("settings that open for the first time: slowest frame", slowest, 50);
    }

    /// <summary>The slowest frame. Each frame is taken at its best, because the machine does other things too.</summary>
    private static Figure Measure(HeadlessGame game, string name, Action go, Action goBack)
    {
        var best = Enumerable.Repeat(double.MaxValue, Frames).ToArray();
        for (var run = 0; run < Repeats; run++)
        {
            goBack();
            game.Advance(1);
            go();
            for (var frame = 0; frame < Frames; frame++)
                best[frame] = Math.Min(best[frame], Figure.Time(() => game.Step()));
            game.Advance(0.7);
        }

        return new Figure($"{name}: slowest frame", best.Max(), 16);
    }

    private static void Open(LevelMode mode, int level) =>
        ScreenManager.OpenScreen<ModeGameplayScreen>(new ModeGameplayScreenData(level, mode, isRestart: false));

    private static void AwaitLandscapes(HeadlessGame game)
    {
        game.Advance(1);
        game.AdvanceUntil(() => game.Host.Stage.Root.GetAllInChildren<Backdrop>().All(backdrop => backdrop.IsPainted), 60);
        game.Advance(1);
    }
}

/*
 * Times the frames in which popups, tabs and screens of the running game change. MeasureFirst
 * takes a single opening with everything still to be painted, so its calls come before the others.
 * A round through the tabs then leaves their pictures ready, and Measure repeats a change there
 * and back and keeps the best time of each frame. The calls share one game, so each relies on
 * where the one before has left it.
 */
using Engine.Hosting.Headless;
using Numora;
using Numora.Board;
using Numora.Daily;
using Numora.Home;
using Numora.Look.Widgets;
using Numora.Play.Series;
using Numora.Settings;
using Numora.Store;
using Numora.Trophies;
using Playtest;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace FrameBench;

/// <summary>The frames in which screens of the running game come and go.</summary>
internal static class ScreensBench
{
    private const int Repeats = 9;

    /// <summary>The longest transition, with some rest.</summary>
    private const int Frames = 24;

    public static IEnumerable<Figure> Run(HeadlessOptions window)
    {
        using var game = new HeadlessGame(window);
        game.SkipFirstSteps();
        NumoraGame.Start(game.Host);
        game.AdvanceUntil(() => ScreenManager.GetTopScreen() is HomeScreen { IsIntroCompleted: true });
        // Waits until the landscapes are painted, so that this work does not fall into the frames
        // measured next.
        AwaitLandscapes(game);
        // Comes before the trophies are opened, so that the year has cups to paint.
        WinTwelveCups();
        yield return MeasureFirst(game, "settings that open", () => ScreenManager.OpenPopup<SettingsPopup>());
        ScreenManager.CloseAllPopups();
        game.Advance(1);
        yield return MeasureFirst(game, "the calendar that opens", () => ScreenManager.OpenScreen<DailyChallengeScreen>());
        AwaitLandscapes(game);
        yield return MeasureFirst(game, "the trophies that open", () => ScreenManager.OpenPopup<CollectionScreen>());
        yield return MeasureFirst(game, "the cups of a year", () => game.Find("Tabs/Daily").Get<VelkoButton>()!.Click());
        ScreenManager.CloseAllPopups();
        game.Advance(1);
        // Visits the tabs once, untimed, so that the slides below are not charged for first
        // pictures. Home comes last.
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
        // The last run ended by closing the popups; this leaves nothing open before the store is
        // measured.
        ScreenManager.CloseAllPopups();
        yield return Measure(game, "the store that opens", () => StoreDoor.Open("bench"), ScreenManager.CloseAllPopups);
        ScreenManager.CloseAllPopups();
        // Opening the largest level may take 25 ms in its slowest frame; the copy replaces the
        // usual limit of 16.
        yield return Measure(game, "the largest level that opens", () => Open(LevelMode.Expert, 149), () => ScreenManager.OpenScreen<HomeScreen>()) with { Limit = 25 };
    }

    /// <summary>All its pictures have to be painted.</summary>
    private static Figure MeasureFirst(HeadlessGame game, string name, Action open)
    {
        // The call itself is not timed, only the 24 frames after it.
        open();
        var slowest = Enumerable.Range(0, Frames).Max(_ => Figure.Time(() => game.Step()));
        return new Figure($"{name} for the first time: slowest frame", slowest, 50);
    }

    /// <summary>The slowest frame. Each frame is taken at its best, because the machine does other things too.</summary>
    private static Figure Measure(HeadlessGame game, string name, Action go, Action goBack)
    {
        var best = Enumerable.Repeat(double.MaxValue, Frames).ToArray();
        for (var run = 0; run < Repeats; run++)
        {
            // Going back comes first in each run, so it must also work from the state in which the
            // caller starts. The run ends with the change made.
            goBack();
            game.Advance(1);
            go();
            // Frame n competes only with frame n of the other runs: times of 12, 30 and 11 leave
            // 11. The slowest of these best times is reported.
            for (var frame = 0; frame < Frames; frame++)
                best[frame] = Math.Min(best[frame], Figure.Time(() => game.Step()));
            // Lets the rest of the change finish, so that the next way back does not start in the
            // middle of it.
            game.Advance(0.7);
        }

        return new Figure($"{name}: slowest frame", best.Max(), 16);
    }

    /// <summary>
    /// Enters all twelve months of one year, each with just the number of days that a trophy takes.
    /// </summary>
    private static void WinTwelveCups()
    {
        for (var month = 1; month <= 12; month++)
            DependencyProvider.Get<CalendarProgressManager>().AddCalendarYearData(
                2026, new CalendarData { MonthIndex = month, TotalChallengesCompleted = CalendarData.DaysForTrophy });
    }

    private static void Open(LevelMode mode, int level) =>
        ScreenManager.OpenScreen<ModeGameplayScreen>(new ModeGameplayScreenData(level, mode, isRestart: false));

    private static void AwaitLandscapes(HeadlessGame game)
    {
        // Gives a new screen time to put its backdrops into the tree. All is true for an empty
        // list, so without this second the wait could end before there is anything to wait for.
        game.Advance(1);
        game.AdvanceUntil(() => game.Host.Stage.Root.GetAllInChildren<Backdrop>().All(backdrop => backdrop.IsPainted), 60);
        game.Advance(1);
    }
}

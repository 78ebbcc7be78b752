/*
 * Writes results into the calendar, duel and jigsaw features and compares the texts on the three
 * trophy tabs with what was won. Open shows one tab and returns its labels in the order of the
 * scene tree, so the expected lists check both content and order.
 */
using Engine.Typography;
using Numora.Daily;
using Numora.Duels;
using Numora.Jigsaw;
using Numora.Trophies;
using Tolvane.Screens;

namespace Numora.Tests.Daily;

/// <summary>What the three tabs of the trophies show, in March 2026.</summary>
public sealed class TrophiesTests : RunningGame
{
    [Fact]
    public void Whoever_has_won_nothing_sees_how_to_begin_and_the_shelf_of_this_year()
    {
        // A month without completed challenges gives the year a shelf but no trophy.
        Get<CalendarProgressManager>().AddCalendarYearData(2026, new CalendarData { MonthIndex = 3 });
        Assert.Equal(["Complete a picture to see it here"], Open(2));
        Assert.Equal(["2026", "Complete 28 daily challenges in a month to earn a trophy"], Open(1));
        Assert.Equal(["Play a duel to earn your first badge"], Open(0));
    }

    [Fact]
    public void Each_tab_shows_what_was_won_the_latest_first()
    {
        // A trophy needs 28 days, so the months with 27 are missing below, and 2024 has no shelf
        // at all. Years run from the latest back, months within a year forward.
        foreach (var (year, month, days) in new[] { (2024, 5, 27), (2025, 12, 28), (2025, 6, 31), (2025, 7, 27), (2026, 2, 28) })
            Get<CalendarProgressManager>().AddCalendarYearData(year, new CalendarData { MonthIndex = month, TotalChallengesCompleted = days });
        // Only seasons with at least one game count, which leaves February 2026.
        Get<BattleModeFeature>().GetAllSeasonsData()[2026] = new() { [1] = new(), [2] = new() { TotalGamesPlayed = 1 } };
        Get<BattleModeFeature>().GetAllSeasonsData()[2025] = new() { [1] = new() };
        for (var puzzle = 0; puzzle < 5; puzzle++)
            Get<QivJigsawController>().AddToJigsawPuzzlesCompleted(1, puzzle);
        Get<QivJigsawController>().AddToJigsawPuzzlesCompleted(2, 0);

        Assert.Equal(["Slow Sunday", "1/5", "Woodland Friends", "5/5"], Open(2));
        Assert.Equal(["2026", "February", "2025", "June", "December"], Open(1));
        Assert.Equal(["2026", "February"], Open(0));
    }

    private List<string> Open(int tab)
    {
        // A popup that is already open is used again, so successive calls only change the tab.
        if (!ScreenManager.IsAnyPopupOpen())
            Game.Finish(ScreenManager.OpenPopupAsync<CollectionScreen>());
        Settle();
        var screen = (CollectionScreen)ScreenManager.GetPopupIfOpen(typeof(CollectionScreen))!;
        Game.Tap(new[] { "Tabs/Duels", "Tabs/Daily", "Tabs/Jigsaw tab" }[tab]);
        Settle();
        return [.. screen.Areas[tab].Sections.Node.GetAllInChildren<TextLabel>().Select(label => label.Text)];
    }
}

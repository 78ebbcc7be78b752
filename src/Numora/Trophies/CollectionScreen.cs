/*
 * Shows what the player has won, in three tabs that are filled the first time they are shown.
 * Initialize counts the winnings for tracking, listens to the tabs and opens the jigsaw tab. From
 * then on a change of tab runs through ChooseTab, which reports it, to ShowTab, which fills the
 * area if need be and hides the others. Duels and daily trophies go to Shelves as one card for
 * each year, jigsaw events to PictureWall. Areas and Tabs must be set before Initialize.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Daily;
using Numora.Duels;
using Numora.Jigsaw;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Trophies;

/// <summary>The room of trophies: badges of the duels, cups of the daily challenge, pictures of the jigsaw.</summary>
internal sealed class CollectionScreen : QuorrelPopup
{
    /// <summary>
    /// These numbers index Areas, TabRows and the tabs themselves, so all of them must change
    /// together.
    /// </summary>
    private const int DuelsTab = 0;
    private const int DailyTab = 1;
    private const int JigsawTab = 2;

    private static readonly string[] TabRows = [GameTrackingConstants.TRACK_DUELS, GameTrackingConstants.TRACK_DAILY_CHALLENGE, GameTrackingConstants.TRACK_JIGSAW];

    /// <summary>
    /// Tabs that have been filled once. They are not filled again while this screen lives, so later
    /// winnings do not appear in them.
    /// </summary>
    private readonly HashSet<int> _filledTabs = [];
    /// <summary>
    /// Seasons played, months with a trophy and pictures won, as in "3_2_7". It is worked out once
    /// in Initialize and goes with each report, so Initialize has to run before the first one.
    /// </summary>
    private string _trackG = "";

    public TabSwitch Tabs { get; set; } = null!;

    /// <summary>In the order of the tabs.</summary>
    public IReadOnlyList<CollectionArea> Areas { get; set; } = [];

    private static Dictionary<int, List<CalendarData>> Months => DependencyProvider.Get<CalendarProgressManager>().GetCalendarYearData();

    private static BattleModeFeature Duels => DependencyProvider.Get<BattleModeFeature>();

    private static Dictionary<int, Dictionary<int, BattleModeSeasonData>> Seasons => Duels.GetAllSeasonsData();

    private static QivJigsawController Jigsaw => DependencyProvider.Get<QivJigsawController>();

    public override void Initialize(ZumScreenData? data)
    {
        var seasons = Seasons.Values.Sum(year => year.Values.Count(season => season.IsPlayed));
        var months = Months.Values.Sum(year => year.Count(month => month.HasTrophy));
        var pictures = Jigsaw.GetJigsawPuzzlesCompleted().Values.Sum(puzzles => puzzles.Count);
        _trackG = $"{seasons}_{months}_{pictures}";
        Tabs.Changed += ChooseTab;
        Tabs.Select(JigsawTab, instant: true);
        // Shows the first tab without going through ChooseTab. Should Select raise Changed as
        // well, _filledTabs still keeps the tab from being filled twice.
        ShowTab(JigsawTab);
    }

    public override void PostShow() => Report(TrackingConstants.TRACK_VIEW);

    public void OnBackBtnClicked()
    {
        Close();
        Report(TrackingConstants.TRACK_BACK);
    }

    private void ChooseTab(int index)
    {
        Report(TabRows[index]);
        ShowTab(index);
    }

    private void ShowTab(int index)
    {
        // Add answers true just the first time, which is what limits Fill to one run for a tab.
        if (_filledTabs.Add(index))
            Fill(index);
        for (var i = 0; i < Areas.Count; i++)
            Areas[i].Window.SetActive(i == index);
    }

    /// <summary>When the tab is first seen, so that no frame has to make all of them.</summary>
    private void Fill(int tab)
    {
        if (tab == DuelsTab)
            FillDuels();
        else if (tab == DailyTab)
            FillDaily();
        else
            FillJigsaw().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>This year's shelf stands there from the start.</summary>
    private void FillDaily()
    {
        var thisYear = CommonUtil.GetCurrentTimeDateTime().Year;
        foreach (var (year, months) in Months.OrderByDescending(year => year.Key))
        {
            var won = months.Where(month => month.HasTrophy).OrderBy(month => month.MonthIndex).ToList();
            // A past year without a trophy is left out. The current year passes with an empty
            // list, for which Shelves draws one bare plank, so that plank and the hint below it
            // can be seen together.
            if (won.Count > 0 || year == thisYear)
                Shelves.Make(Areas[DailyTab].Sections, year, won.ConvertAll(month => new Trophy(Theme.Art($"trophy-{month.MonthIndex:00}"), month.MonthIndex)));
        }

        Areas[DailyTab].ShowEmpty(!Months.Values.Any(months => months.Exists(month => month.HasTrophy)));
    }

    private void FillDuels()
    {
        foreach (var (year, seasons) in Seasons.OrderByDescending(year => year.Key))
        {
            var played = seasons.Where(season => season.Value.IsPlayed).OrderBy(season => season.Key).ToList();
            // The key of a season serves as its month, both for the order on the shelf and for the
            // name below the trophy.
            if (played.Count > 0)
                Shelves.Make(Areas[DuelsTab].Sections, year, played.ConvertAll(season => new Trophy(Duels.GetSpriteForLeague(season.Value.HighestBattleModeLeagueReached), season.Key)));
        }

        Areas[DuelsTab].ShowEmpty(!Seasons.Values.Any(seasons => seasons.Values.Any(season => season.TotalGamesPlayed > 0)));
    }

    /// <summary>The latest event first. One whose pictures are still to be fetched is there the next time.</summary>
    private async Task FillJigsaw()
    {
        // The events are reversed, not sorted, so their order rests on how the completed puzzles
        // are enumerated. ToList takes a copy, which keeps the loop independent of changes made
        // during its awaits.
        var events = Jigsaw.GetJigsawPuzzlesCompleted().Select(won => (won.Key, won.Value.Count)).Reverse().ToList();
        // Goes by what was won, not by what is downloaded, so no hint appears while won pictures
        // are still to be fetched.
        Areas[JigsawTab].ShowEmpty(events.Count == 0);
        foreach (var (index, count) in events)
        {
            var isHere = await Jigsaw.IsJigsawEventDownloaded(index);
            // The screen may have been closed during the await; without this check cards would be
            // added to a list that is gone.
            if (!this.Alive())
                return;

            if (isHere)
                PictureWall.Make(Areas[JigsawTab].Sections, index, Jigsaw.GetJigsawEventName(index), count);
            else
                Jigsaw.DownloadJigsawEvent(index).FireAndForgetSafeAsync(Dudodu.Instance);
        }
    }

    private void Report(string what) => Track.AddTracking(
        TrackingConstants.TRACK_DIALOG, c: ScreenManager.GetCurrentScreen(), o: GameTrackingConstants.TRACK_COLLECTION_SCREEN, f: what, g: _trackG);
}

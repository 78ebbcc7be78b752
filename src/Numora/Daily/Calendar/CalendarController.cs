/*
 * Keeps one date, whose month is laid out over the day places, and a chosen day, which the play
 * button opens. Initialize wires the pager, arrows and days, picks the first date and draws.
 * Arrows and pager both end in Turn, which moves the date and has CreateCalendar fill the days,
 * set the arrows, choose a day and tell the listeners. PlayButtonPressed works on the chosen day
 * and finds its level through GetLevelIndex, which stores its answer in the progress manager.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Daily.Levels;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.Daily.Calendar;

/// <summary>Shows a month, lets the player choose one of its days, and opens the level that belongs to it.</summary>
internal sealed class CalendarController : Component
{
    public const int TotalDateNum = 42;

    private const int DaysOfWeek = 7;

    /// <summary>The levels come again after as many days.</summary>
    private const int CatalogueSize = 200;

    private CalendarProgressManager _calendar = null!;

    /// <summary>Its month is the one on show.</summary>
    private DateTime _currentDate;

    /// <summary>
    /// The index is the place on the page, row by row from Sunday. ShowDays reads TotalDateNum of
    /// them, so a shorter list would throw.
    /// </summary>
    public required IReadOnlyList<CalendarDateItem> DateItems { get; init; }

    /// <summary>Told how many weeks the month on show has.</summary>
    public required Action<int> MakeRoom { get; init; }

    public required MonthPager Pager { get; init; }

    public required VelkoButton PreviousButton { get; init; }

    public required VelkoButton NextButton { get; init; }

    /// <summary>Null where nothing is left to win in the month.</summary>
    public CalendarDateItem? CurrentItem { get; private set; }

    public event Action<MonthProgress>? MonthShown;

    public event Action<CalendarDateItem?>? DayChosen;

    private static DateTime ThisMonth => CalendarProgressManager.FirstOfMonth(CommonUtil.GetCurrentTimeDateTime());

    private DateTime ShownMonth => CalendarProgressManager.FirstOfMonth(_currentDate);

    private string MonthName => GameConstants.MONTHS[_currentDate.Month - 1];

    /// <summary>
    /// Ends by drawing the first month, so listeners of MonthShown and DayChosen must be attached
    /// before. Call it once: a second call would add the handlers again, and one turn would go two
    /// months.
    /// </summary>
    public void Initialize(CalendarProgressManager calendar)
    {
        _calendar = calendar;
        Pager.CanTurn = CanTurn;
        Pager.Turned += Turn;
        PreviousButton.DoOnClick += () => Turn(towardsNext: false);
        NextButton.DoOnClick += () => Turn(towardsNext: true);
        foreach (var item in DateItems)
            item.Button.DoOnClick += () => OnDateItemClick(item);
        SetCurrentDate();
        CreateCalendar();
    }

    /// <summary>Begins with the latest day on which there is something to win.</summary>
    public void SetCurrentDate() =>
        _currentDate = _calendar.IsEveryDayWon ? CommonUtil.GetCurrentTimeDateTime() : _calendar.GetLastUnPlayedGameDate();

    public void CreateCalendar()
    {
        var month = _calendar.GetMonth(_currentDate.Month, _currentDate.Year);
        ShowDays(month);
        PreviousButton.Interactable = CanTurn(towardsNext: false);
        NextButton.Interactable = CanTurn(towardsNext: true);
        // The days stand in order, and future ones without crowns are not playable, so the last
        // match is the latest day with something left to win. Without a match the choice is null
        // and no day is reported.
        Choose(DateItems.LastOrDefault(item => item.IsPlayable));
        if (CurrentItem != null)
            Report(CalendarProgressManager.GetDateKey(_currentDate.Day, _currentDate.Month, _currentDate.Year));
        MonthShown?.Invoke(month);
        _calendar.AddCalendarYearData(month.Year, month.Totals);
    }

    public void PlayButtonPressed()
    {
        if (CurrentItem is not { } item)
            return;

        var key = CalendarProgressManager.GetDateKey(item.Day, item.Month, item.Year);
        // A day that already has crowns is left alone; Played is written where there are none to
        // lose.
        if (_calendar.GetDailyChallengePlayState(key).Crowns() == 0)
            _calendar.AddToDictionary(key, DailyChallengePlayState.Played);
        // The level outlives the calendar, so it gets a day of its own.
        var day = new PlayedDay(item.Day, item.Month, item.Year, item.State);
        ScreenManager.OpenScreen<DailyChallengeGameplayScreen>(
            new DailyChallengeGameplayScreenData(GetLevelIndex(day), day, fromW2E: false, isRestart: false) { HostScreen = ScreenManager.GetCurrentScreen() });
    }

    /// <summary>Found once for each day, by its distance from the first day of Unix time. It stays, also in other time zones.</summary>
    private int GetLevelIndex(PlayedDay day)
    {
        var key = CalendarProgressManager.GetDateKey(day.Day, day.Month, day.Year);
        // Zero is a valid index and passes the test; a negative answer falls through to the
        // calculation below.
        if (_calendar.GetPlayedLevelData(key) is >= 0 and var known)
            return known;

        var midnight = CommonUtil.ConvertToTimestamp(new DateTime(day.Year, day.Month, day.Day));
        // Day 20123 since 1970 gives 20123 % 200 = 123, and the day 200 days later gets 123 again.
        var index = CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(0, midnight) % CatalogueSize;
        _calendar.AddToPlayedLevelsData(key, index);
        return index;
    }

    private void ShowDays(MonthProgress month)
    {
        var today = CommonUtil.GetCurrentTimeDateTime().Date;
        var lead = (int)ShownMonth.DayOfWeek;
        // Counts the weeks the month touches: 31 days from a Saturday give (6 + 31 - 1) / 7 + 1 =
        // 6, 28 days from a Sunday give 27 / 7 + 1 = 4.
        MakeRoom((lead + month.Days.Count - 1) / DaysOfWeek + 1);
        for (var i = 0; i < TotalDateNum; i++)
        {
            // In a month that begins on a Wednesday lead is 3, so place 3 is day 1, and places 0
            // to 2 come out below 1 and are cleared.
            var day = i - lead + 1;
            if (day < 1 || day > month.Days.Count)
                DateItems[i].Clear();
            else
                DateItems[i].Show(day, month.Month, month.Year, StateOf(month.Days[day - 1], new DateTime(month.Year, month.Month, day) > today));
        }
    }

    /// <summary>
    /// A saved result wins over the date. The two enums are tied by number: from Completed on, a
    /// saved value becomes the item state two higher, so a change of order in one must be matched
    /// in the other.
    /// </summary>
    private static CalendarDateItemState StateOf(DailyChallengePlayState saved, bool isFuture) => saved switch
    {
        >= DailyChallengePlayState.Completed => (CalendarDateItemState)(saved + 2),
        _ when isFuture => CalendarDateItemState.Future,
        _ => CalendarDateItemState.Deselected,
    };

    private void OnDateItemClick(CalendarDateItem item)
    {
        Choose(item);
        Report(CalendarProgressManager.GetDateKey(item.Day, item.Month, item.Year));
    }

    private void Choose(CalendarDateItem? chosen)
    {
        CurrentItem = chosen;
        foreach (var item in DateItems)
            item.IsSelected = item == chosen;
        DayChosen?.Invoke(chosen);
    }

    /// <summary>Back to the month of the installation, and one month ahead.</summary>
    private bool CanTurn(bool towardsNext) => towardsNext ? ShownMonth <= ThisMonth : ShownMonth > CalendarProgressManager.FirstMonth;

    private void Turn(bool towardsNext)
    {
        // AddMonths shortens the day where it must, 31 January to the end of February. ShownMonth
        // goes back to the first, so comparing months is not touched by it.
        _currentDate = _currentDate.AddMonths(towardsNext ? 1 : -1);
        CreateCalendar();
        Pager.SlideIn(towardsNext);
        Report(towardsNext ? GameTrackingConstants.TRACK_RIGHT_CLICK : GameTrackingConstants.TRACK_LEFT_CLICK);
        DependencyProvider.Get<SignalBus>().Fire(new CalendarUpdatedSignal());
    }

    private void Report(string what) => Track.AddTracking(
        TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_DAILY_CHALLENGE, f: what, s: MonthName);

    private sealed record PlayedDay(int Day, int Month, int Year, CalendarDateItemState State) : ICalendarDateItem;
}

/// <summary>The calendar turned to another month.</summary>
internal sealed record CalendarUpdatedSignal;

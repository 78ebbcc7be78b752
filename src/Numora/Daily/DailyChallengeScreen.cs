/*
 * Shows the calendar and keeps everything around it in step with the chosen month and day.
 * CalendarController raises MonthShown and DayChosen, and the handlers here fill the month's
 * texts, trophy and bar or the play button. A countdown to midnight runs beside this: ShowTime and
 * BeginDay compare the clock with _today, and a new date rebuilds the calendar before the
 * countdown starts again.
 */
using Engine.Scene;
using Numora.Board;
using Numora.Constants;
using Numora.Daily.Calendar;
using Numora.Look.Widgets;
using Numora.Screens;
using Numora.Screens.Features;
using Numora.Screens.TopBars;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.Daily;

/// <summary>The calendar of the daily challenge: its days, the points of the month, and what they are worth.</summary>
internal sealed class DailyChallengeScreen : TabScreen, ITrackedScreen
{
    /// <summary>28 days without a mistake.</summary>
    public const int TotalPointsToComplete = 84;

    private const string TIMER_TEXT = "Well Done! Next Challenge unlocks in {0}";

    private readonly ButtonCountdown _countdown = new();
    private CalendarProgressManager _calendar = null!;
    /// <summary>
    /// The date the countdown was last started on. A clock that differs from it means that the
    /// calendar shows an old day.
    /// </summary>
    private DateTime _today;

    public CalendarController Calendar { get; set; } = null!;

    public VelkoButton PlayButton { get; set; } = null!;

    /// <summary>In place of the play button, once every day is won.</summary>
    public VelkoText TimerText { get; set; } = null!;

    public CalendarProgressBar ProgressBar { get; set; } = null!;

    public VelkoText ProgressText { get; set; } = null!;

    public VelkoText MonthText { get; set; } = null!;

    public MonthTrophy Trophy { get; set; } = null!;

    public Node BackButton { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        _calendar = DependencyProvider.Get<CalendarProgressManager>();
        BackButton.SetActive(data is DailyChallengeScreenData { ShowBackButton: true });
        // Both handlers are attached before Calendar.Initialize, so that a month or day announced
        // during it is not missed.
        Calendar.MonthShown += ShowMonth;
        Calendar.DayChosen += ShowPlayButton;
        Calendar.Initialize(_calendar);
        DependencyProvider.Get<GameCacheHandler>().SetNonGameScreen();
        _calendar.SetDailyChallengeLastOpenedDate(CommonUtil.GetCurrentTimeDateTime().Date);
        AwaitTomorrow();
    }

    public TrackData GetTopBarRow(string action) => MakeRow(action);

    /// <summary>
    /// Without this the countdown could still call ShowTime on a screen that is gone.
    /// </summary>
    protected override void OnDestroyed() => _countdown.Stop();

    private void ShowMonth(MonthProgress month)
    {
        var (totals, key) = (month.Totals, CalendarProgressManager.GetMonthKey(month.Month, month.Year));
        Track.AddTracking(MakeRow(TrackingConstants.TRACK_VIEW, DialogTrack.World, $"{month.Points}_{totals.TotalChallengesCompleted}", key));
        // Years have no thousands mark.
        MonthText.SetText($"{GameConstants.MONTHS[month.Month - 1]} {{0}}", $"{month.Year}");
        // The trophy depends on the number of completed days, at least 28, whereas the bar and its
        // text count points up to 84.
        Trophy.Show(month.Month, totals.HasTrophy);
        ProgressText.Text = $"{month.Points}/{TotalPointsToComplete}";
        ProgressBar.Initialize(month.Points, TotalPointsToComplete, key);
    }

    private void ShowPlayButton(CalendarDateItem? day)
    {
        // Without a chosen day there is nothing to start, so the button disappears and its label
        // stays as it was.
        PlayButton.Node.SetActive(day != null);
        if (day != null)
            PlayButton.Label().SetText(
                $"Day {{0}} of {GameConstants.MONTHS[day.Month - 1]}", day.Day == 1 ? LocalizationManager.Localize("First day") : day.Day);
    }

    private void AwaitTomorrow()
    {
        // Set before the countdown starts, because ShowTime and BeginDay measure the date against
        // it.
        _today = CommonUtil.GetCurrentTimeDateTime().Date;
        TimerText.Node.Parent!.SetActive(_calendar.IsEveryDayWon);
        _countdown.StartUntilMidnight(ShowTime, BeginDay);
    }

    /// <summary>The date may also change at another moment: the player travels, or sets the clock.</summary>
    private void ShowTime(long seconds)
    {
        if (_today == CommonUtil.GetCurrentTimeDateTime().Date)
            TimerText.SetText(TIMER_TEXT, TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM));
        else
            BeginDay();
    }

    /// <summary>The countdown leaves out parts of a second, so it may end a moment too early.</summary>
    private void BeginDay()
    {
        // If the countdown ends at 23:59:59.6, the date is still the old one: the calendar stays
        // and only the countdown is started again. After midnight the dates differ and the
        // calendar is rebuilt first.
        if (_today != CommonUtil.GetCurrentTimeDateTime().Date)
        {
            Calendar.SetCurrentDate();
            Calendar.CreateCalendar();
        }

        AwaitTomorrow();
    }

    private TrackData MakeRow(string f, string p = "", string g = "", string s = "") =>
        new(TrackingConstants.TRACK_DIALOG, p, ScreenData?.StartSource ?? "", GameTrackingConstants.TRACK_DAILY_CHALLENGE, f, g, s);
}

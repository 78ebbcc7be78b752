using System.Globalization;
using Numora.Constants;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Players;

namespace Numora.Daily;

/// <summary>Remembers how each day of the daily challenge went, and what each month was worth.</summary>
internal sealed class CalendarProgressManager : BaseManager
{
    private readonly CalendarDateFileHandler _fileHandler = new();

    /// <summary>The local date on which the calendar was last opened; year 1 for never.</summary>
    public DateTime GetDailyChallengeLastOpenedDate => Data.DailyChallengeLastOpenedDate;

    /// <summary>
    /// First day of the first month that can be played: that of the installation. A clock that was set back since does not
    /// lock the player out.
    /// </summary>
    public static DateTime FirstMonth
    {
        get
        {
            var today = CommonUtil.GetCurrentTimeDateTime();
            var installed = DependencyProvider.TryGetInstance<UserDataHandler>() is { } user
                ? CommonUtil.ConvertTimestampToDateTime(user.CreatedTimestamp)
                : today;
            return FirstOfMonth(installed < today ? installed : today);
        }
    }

    /// <summary>Back to the month of the installation there is nothing left to win.</summary>
    public bool IsEveryDayWon => GetLastUnPlayedGameDate() < FirstMonth;

    private CalendarItemDataObject Data => _fileHandler.DataModifier;

    /// <summary>Such as 7March2026. Save files rely on it.</summary>
    public static string GetDateKey(int day, int month, int year) =>
        string.Create(CultureInfo.InvariantCulture, $"{day}{GetMonthKey(month, year)}");

    /// <summary>Such as March2026. Save files rely on it.</summary>
    public static string GetMonthKey(int month, int year) =>
        string.Create(CultureInfo.InvariantCulture, $"{GameConstants.MONTHS[month - 1]}{year}");

    public static DateTime FirstOfMonth(DateTime date) => new(date.Year, date.Month, 1);

    public override Task Initialize() => _fileHandler.AsyncLoadDataAndRegisterHandler();

    public void SetDailyChallengeLastOpenedDate(DateTime date) => _fileHandler.Change(data => data.DailyChallengeLastOpenedDate = date);

    /// <summary>The latest day, today included, on which there is still something to win.</summary>
    public DateTime GetLastUnPlayedGameDate()
    {
        var date = CommonUtil.GetCurrentTimeDateTime();
        while (GetDailyChallengePlayState(GetDateKey(date)).IsFlawless())
            date = date.AddDays(-1);
        return date;
    }

    /// <summary>A number that means nothing comes from a damaged file: the day can be played.</summary>
    public DailyChallengePlayState GetDailyChallengePlayState(string dateKey) =>
        Data.CalendarDay.TryGetValue(dateKey, out var state) && Enum.IsDefined(state) ? state : DailyChallengePlayState.NotPlayed;

    public DailyChallengePlayState GetDailyChallengePlayStateForToday() =>
        GetDailyChallengePlayState(GetDateKey(CommonUtil.GetCurrentTimeDateTime()));

    /// <summary>Saves how a day went. The totals of its month follow.</summary>
    public void AddToDictionary(string dateKey, DailyChallengePlayState state)
    {
        _fileHandler.Change(data => data.CalendarDay[dateKey] = state);
        if (DateTime.TryParseExact(dateKey, "dMMMMyyyy", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date))
            AddCalendarYearData(date.Year, GetMonth(date.Month, date.Year).Totals);
    }

    public MonthProgress GetMonth(int month, int year) => new(
        year,
        month,
        [.. Enumerable.Range(1, DateTime.DaysInMonth(year, month)).Select(day => GetDailyChallengePlayState(GetDateKey(day, month, year)))]);

    /// <summary>The level that belongs to a day, or -1 as long as none does.</summary>
    public int GetPlayedLevelData(string dateKey) => Data.PlayedLevelsData.GetValueOrDefault(dateKey, -1);

    public void AddToPlayedLevelsData(string dateKey, int levelIndex) =>
        _fileHandler.Change(data => data.PlayedLevelsData[dateKey] = levelIndex);

    public bool IsRewardCollected(string monthKey, int index) =>
        Data.CalendarRewards.TryGetValue(monthKey, out var collected) && collected.Contains(index);

    public void AddToCalendarRewards(string monthKey, int index) => _fileHandler.Change(data =>
    {
        if (!data.CalendarRewards.TryGetValue(monthKey, out var collected))
            data.CalendarRewards[monthKey] = collected = [];
        collected.Add(index);
    });

    /// <summary>The months of each year; only to be read.</summary>
    public Dictionary<int, List<CalendarData>> GetCalendarYearData() => Data.CalendarYearData;

    /// <summary>A month that is known already keeps its place.</summary>
    public void AddCalendarYearData(int year, CalendarData totals) => _fileHandler.Change(data =>
    {
        if (!data.CalendarYearData.TryGetValue(year, out var months))
            data.CalendarYearData[year] = months = [];
        var place = months.FindIndex(month => month.MonthIndex == totals.MonthIndex);
        if (place < 0)
            months.Add(totals);
        else
            months[place] = totals;
    });

    public override void Dispose() => _fileHandler.Dispose();

    private static string GetDateKey(DateTime date) => GetDateKey(date.Day, date.Month, date.Year);
}

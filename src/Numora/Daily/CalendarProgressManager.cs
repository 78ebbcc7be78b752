using System.Globalization;
using Newtonsoft.Json;
using Numora.Constants;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;

namespace Numora.Daily;

/// <summary>Remembers how each day of the daily challenge went.</summary>
internal sealed class CalendarProgressManager : BaseManager, IFeatureToCome
{
    private readonly CalendarDateFileHandler _fileHandler = new();

    /// <summary>Such as 7March2026. Save files rely on it.</summary>
    public static string GetDateKey(int day, int month, int year) =>
        string.Create(CultureInfo.InvariantCulture, $"{day}{GameConstants.MONTHS[month - 1]}{year}");

    public override async Task Initialize()
    {
        try
        {
            await _fileHandler.AsyncLoadDataAndRegisterHandler();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }

    /// <summary>The local date on which the calendar was last opened. It is closed: nothing new waits there.</summary>
    public DateTime GetDailyChallengeLastOpenedDate => CommonUtil.GetCurrentTimeDateTime().Date;

    /// <summary>The latest day, today included, on which there is still something to win.</summary>
    public DateTime GetLastUnPlayedGameDate()
    {
        var date = CommonUtil.GetCurrentTimeDateTime().Date;
        while (GetDailyChallengePlayState(GetDateKey(date.Day, date.Month, date.Year)) is DailyChallengePlayState.Completed or DailyChallengePlayState.ThreeCrown)
            date = date.AddDays(-1);
        return date;
    }

    public DailyChallengePlayState GetDailyChallengePlayState(string dateKey) =>
        _fileHandler.CalendarDay.GetValueOrDefault(dateKey, DailyChallengePlayState.NotPlayed);

    public void AddToDictionary(string dateKey, DailyChallengePlayState state) => _fileHandler.AddToDictionary(dateKey, state);

    /// <summary>The months of each year; only to be read.</summary>
    public Dictionary<int, List<CalendarData>> GetCalendarYearData() => _fileHandler.CalendarYearData;

    public override void Dispose() => _fileHandler.Dispose();
}

internal sealed class CalendarItemDataObject : DataObject
{
    /// <summary>By date key.</summary>
    [JsonProperty("calendarDay")] public Dictionary<string, DailyChallengePlayState> CalendarDay { get; set; } = [];

    /// <summary>The months of each year.</summary>
    [JsonProperty("calendarYearData")] public Dictionary<int, List<CalendarData>> CalendarYearData { get; set; } = [];
}

internal sealed class CalendarDateFileHandler() : FileHandler<CalendarItemDataObject>("calendarDateItem.dat")
{
    public IReadOnlyDictionary<string, DailyChallengePlayState> CalendarDay => DataModifier.CalendarDay;

    public Dictionary<int, List<CalendarData>> CalendarYearData => DataModifier.CalendarYearData;

    public void AddToDictionary(string dateKey, DailyChallengePlayState state) => Change(data => data.CalendarDay[dateKey] = state);
}

using Newtonsoft.Json;
using Tolvane.Data;

namespace Numora.Daily;

internal sealed class CalendarDateFileHandler() : FileHandler<CalendarItemDataObject>("calendarDateItem.dat");

internal sealed class CalendarItemDataObject : DataObject
{
    /// <summary>By date key.</summary>
    [JsonProperty("calendarDay")] public Dictionary<string, DailyChallengePlayState> CalendarDay { get; set; } = [];

    /// <summary>Local date; year 1 for never.</summary>
    [JsonProperty("dclod")] public DateTime DailyChallengeLastOpenedDate { get; set; }

    /// <summary>By month key, the boxes that were opened.</summary>
    [JsonProperty("calendarRewards")] public Dictionary<string, List<int>> CalendarRewards { get; set; } = [];

    /// <summary>The months of each year.</summary>
    [JsonProperty("calendarYearData")] public Dictionary<int, List<CalendarData>> CalendarYearData { get; set; } = [];

    /// <summary>By date key, the level that belongs to the day for good.</summary>
    [JsonProperty("pld")] public Dictionary<string, int> PlayedLevelsData { get; set; } = [];
}

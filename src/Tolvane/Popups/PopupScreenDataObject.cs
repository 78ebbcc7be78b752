using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Popups;

/// <summary>How often and when a popup was shown at one location.</summary>
[JsonObject(MemberSerialization.OptIn)]
internal sealed class PopupScreenDataObject
{
    [JsonProperty("cnt")]
    public long LifeTimeShowCount { get; set; }

    /// <summary>Unix seconds; 0 for never.</summary>
    [JsonProperty("ts")]
    public long LastShownTimeStamp { get; set; }

    /// <summary>Local midnight of the day that is counted.</summary>
    [JsonProperty("dst")]
    private long _dayStartTimestamp;

    [JsonProperty("tsc")]
    private int _todaySeenCount;

    [JsonProperty("ssc")]
    public int SeenSessionCount { get; set; }

    public int GetSeenTodayCount()
    {
        var midnight = CommonUtil.GetStartOfDayTimestamp();
        if (_dayStartTimestamp != midnight)
            (_dayStartTimestamp, _todaySeenCount) = (midnight, 0);
        return _todaySeenCount;
    }

    public void CountShow()
    {
        _todaySeenCount = GetSeenTodayCount() + 1;
        LifeTimeShowCount++;
        SeenSessionCount++;
        LastShownTimeStamp = CommonUtil.GetCurrentTimestamp();
    }

    public PopupScreenDataObject Copy() => (PopupScreenDataObject)MemberwiseClone();
}

using Tolvane.Common;

namespace Tolvane.Jigsaw;

/// <summary>When an event runs, by the device's own calendar and clock.</summary>
/// <param name="TimeOfDayInSeconds">After midnight.</param>
/// <param name="EventDuration">Seconds.</param>
public readonly record struct JigsawTime(int Day, int Month, int Year, long TimeOfDayInSeconds, long EventDuration)
{
    private DateTime Start => new DateTime(Year, Month, Day).AddSeconds(TimeOfDayInSeconds);

    public long GetEventStartTimestamp() => CommonUtil.ConvertToTimestamp(Start);

    public long GetEventEndTimestamp() => CommonUtil.ConvertToTimestamp(Start.AddSeconds(EventDuration));
}

/*
 * Sets how many days ahead a reminder lies, from its lapse day and the present hour.
 */
using Tolvane.Common;
using Tolvane.Notifications;

namespace Numora.Notifications;

/// <summary>Comes to somebody who has not played for some days.</summary>
internal sealed class LapserScheduleCondition(LapsersDays notifStartDay) : NotificationScheduleCondition
{
    public override void UpdateMetaData(NotificationDetail detail)
    {
        // Only hours are compared: for Lapser3 at hour 19 the delay is 3 until 18:59 and 2 from
        // 19:00 on.
        if (detail is FixedTimeNotificationDetails timed)
            timed.DelayInScheduleInDays = timed.Hour > CommonUtil.GetCurrentTimeDateTime().Hour ? (int)notifStartDay : (int)notifStartDay - 1;
    }
}

internal enum LapsersDays
{
    Lapser1 = 1,
    Lapser2 = 2,
    Lapser3 = 3,
    Lapser4 = 4,
    Lapser5 = 5,
    Lapser6 = 6,
    Lapser7 = 7,
}

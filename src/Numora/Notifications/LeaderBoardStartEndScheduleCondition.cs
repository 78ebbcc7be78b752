using Tolvane.Common;
using Tolvane.Notifications;

namespace Numora.Notifications;

/// <summary>Comes on a day of the week, never on the one after it.</summary>
internal sealed class LeaderBoardStartEndScheduleCondition(DayOfWeek scheduleDayOfWeek) : NotificationScheduleCondition
{
    private const int Week = 7;

    public override void UpdateMetaData(NotificationDetail detail)
    {
        if (detail is not FixedTimeNotificationDetails timed)
            return;

        var now = CommonUtil.GetCurrentTimeDateTime();
        var days = (scheduleDayOfWeek - now.DayOfWeek + Week) % Week;
        timed.DelayInScheduleInDays = days == 0 && timed.Hour <= now.Hour ? Week : days;
    }
}

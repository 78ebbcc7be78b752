using Numora.Daily;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Notifications;

namespace Numora.Notifications;

/// <summary>Reminds of today's challenge while there is still a crown to win.</summary>
internal sealed class DailyChallengeNotDoneScheduleCondition : NotificationScheduleCondition
{
    public override bool CanSchedule(NotificationDetail detail)
    {
        var today = CommonUtil.GetCurrentTimeDateTime();
        return DependencyProvider.TryGetInstance<CalendarProgressManager>() is { } calendar
            && calendar.GetDailyChallengePlayState(CalendarProgressManager.GetDateKey(today.Day, today.Month, today.Year))
                is not (DailyChallengePlayState.Completed or DailyChallengePlayState.ThreeCrown);
    }
}

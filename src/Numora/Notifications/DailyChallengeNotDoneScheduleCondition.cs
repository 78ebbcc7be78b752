using Numora.Daily;
using Tolvane.Core;
using Tolvane.Notifications;

namespace Numora.Notifications;

/// <summary>Reminds of today's challenge while there is still a crown to win.</summary>
internal sealed class DailyChallengeNotDoneScheduleCondition : NotificationScheduleCondition
{
    public override bool CanSchedule(NotificationDetail detail) =>
        DependencyProvider.TryGetInstance<CalendarProgressManager>()?.GetDailyChallengePlayStateForToday().IsFlawless() == false;
}

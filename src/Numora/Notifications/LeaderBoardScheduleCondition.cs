using Numora.Leaderboard;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Notifications;

namespace Numora.Notifications;

/// <summary>Speaks of the weekly league on the days on which a few stars still count.</summary>
internal sealed class LeaderBoardScheduleCondition : NotificationScheduleCondition
{
    private const int LastOfTheBest = 20;

    public required NotificationDetail ClimbLbNotifDetails { get; init; }

    public required NotificationDetail HotStreakNotifDetails { get; init; }

    /// <summary>What is scheduled after its hour comes on the next day, and that day must fit too.</summary>
    public override bool CanSchedule(NotificationDetail detail)
    {
        var now = CommonUtil.GetCurrentTimeDateTime();
        return detail is FixedTimeNotificationDetails { Hour: var hour } && now.DayOfWeek switch
        {
            DayOfWeek.Monday => hour < now.Hour,
            DayOfWeek.Saturday => hour >= now.Hour,
            DayOfWeek.Sunday => false,
            _ => true,
        };
    }

    public override void UpdateMetaData(NotificationDetail detail) => detail.TakeLookOf(
        DependencyProvider.TryGetInstance<LeaguesLeaderboardGameManager>()?.GetLeaderboardRank() <= LastOfTheBest
            ? HotStreakNotifDetails
            : ClimbLbNotifDetails);
}

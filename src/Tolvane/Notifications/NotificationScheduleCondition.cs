using Tolvane.Assets;

namespace Tolvane.Notifications;

/// <summary>Decides, whenever the player leaves, whether a notification is scheduled, and with which words.</summary>
public abstract class NotificationScheduleCondition : VelkoAsset
{
    /// <summary>Called only where <see cref="CanSchedule"/> agreed, before the time is reckoned.</summary>
    public virtual void UpdateMetaData(NotificationDetail detail)
    {
    }

    public virtual bool CanSchedule(NotificationDetail detail) => true;
}

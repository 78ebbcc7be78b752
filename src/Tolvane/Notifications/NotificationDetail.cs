using SkiaSharp;

namespace Tolvane.Notifications;

/// <summary>One notification as it was written. Its condition may rewrite it before it is scheduled.</summary>
public class NotificationDetail
{
    /// <summary>Names it in telemetry. One without gets a name by its place in the run.</summary>
    public string NotificationId { get; set; } = "";

    /// <summary>An English text; translated where there is a translation.</summary>
    public string Title { get; set; } = "";

    /// <inheritdoc cref="Title"/>
    public string Body { get; set; } = "";

    public string ChannelId { get; init; } = "";

    /// <summary>It comes up to so many minutes later.</summary>
    public int RandomSchedulingTimeIntervalInMins { get; init; }

    public SKColorF Color { get; init; } = new(0.5f, 0.83f, 0.86f);

    public NotificationScheduleCondition? ScheduleCondition { get; init; }

    public bool OverrideLargeIcon { get; set; }

    public ImageNotificationDetails? LargeIcon { get; set; }

    public NotificationType NotificationType { get; set; }

    /// <summary>The picture of <see cref="Notifications.NotificationType.Image"/>.</summary>
    public ImageNotificationDetails? ImageDetails { get; set; }

    public CustomLayoutNotificationDetails? CustomLayoutDetails { get; set; }

    /// <summary>A picture in the player's data folder.</summary>
    public string RuntimeImagePath { get; init; } = "";

    /// <summary>Takes texts and look; name, channel, colour, time and condition stay.</summary>
    public void TakeLookOf(NotificationDetail source)
    {
        Title = source.Title;
        Body = source.Body;
        OverrideLargeIcon = source.OverrideLargeIcon;
        LargeIcon = source.LargeIcon;
        NotificationType = source.NotificationType;
        ImageDetails = source.ImageDetails;
        CustomLayoutDetails = source.CustomLayoutDetails;
    }
}

/// <summary>Comes at a time of the day.</summary>
public sealed class FixedTimeNotificationDetails : NotificationDetail
{
    /// <summary>By the local clock.</summary>
    public int Hour { get; init; }

    public int Minute { get; init; }

    /// <summary>0 comes once.</summary>
    public int RepeatingIntervalInSecs { get; init; }

    /// <summary>Days from today; 0 for the next time the clock shows the hour.</summary>
    public int DelayInScheduleInDays { get; set; }
}

/// <summary>Comes some time after the player has left.</summary>
public sealed class FixedDelayNotificationDelay : NotificationDetail
{
    public int DelayInMinutes { get; init; }
}

public enum NotificationType
{
    Standard = 0,
    Image = 1,
    CustomLayout = 2,
    RuntimeImagePath = 3,
}

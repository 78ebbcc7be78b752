using SkiaSharp;
using Tolvane.Preferences;

namespace Tolvane.Notifications;

/// <summary>The system's part: keeps notifications until they are due, and shows them while the player is away.</summary>
public interface INotificationCenter : IDisposable
{
    /// <summary>The notification that last brought the player into the game.</summary>
    TappedNotification? LastTapped { get; }

    void RegisterChannel(NotificationChannel channel);

    /// <summary>Answers the number under which it can be taken back.</summary>
    int Send(ScheduledNotification notification, string channelId);

    void CancelScheduled(int id);

    /// <summary>Also those that are shown.</summary>
    void CancelAll();

    /// <param name="onAnswer">Called once, perhaps much later.</param>
    void RequestPermission(Action<NOTIFICATION_PERMISSION_STATUS> onAnswer);
}

/// <param name="FireTime">By the local clock.</param>
/// <param name="RepeatInterval">Null comes once.</param>
/// <param name="LargeIcon">A file, or null.</param>
/// <param name="BigPicture">A file, or null.</param>
/// <param name="IntentData">A <see cref="NotificationMetaData"/> as JSON, or null.</param>
public sealed record ScheduledNotification(
    string Title,
    string Body,
    DateTime FireTime,
    TimeSpan? RepeatInterval,
    SKColorF Color,
    string? LargeIcon,
    string? BigPicture,
    string? IntentData);

public sealed record TappedNotification(int Id, string Title, string Body);

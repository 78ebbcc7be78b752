using Tolvane.Assets;

namespace Tolvane.Notifications;

/// <summary>Every notification of the game, in the order in which they are scheduled.</summary>
public sealed class NotificationDetails : VelkoAsset
{
    public List<FixedTimeNotificationDetails> FixedTimeNotificationDetailsList { get; init; } = [];

    public List<FixedDelayNotificationDelay> FixedDelayNotificationDelayList { get; init; } = [];

    public Dictionary<string, ImageNotifData> NotificationImageDictionary { get; init; } = [];

    public bool TryGetImage(string? imageKey, out ImageNotifData? image)
    {
        image = null;
        return !string.IsNullOrEmpty(imageKey) && NotificationImageDictionary.TryGetValue(imageKey, out image);
    }
}

/// <param name="Image">A file below the content folder.</param>
public sealed record ImageNotifData(string Image);

/// <param name="ImageKey">Names one of the pictures.</param>
public sealed record ImageNotificationDetails(string ImageKey);

/// <summary>Layouts of its own for a system that draws notifications by them; files, or the pictures to show.</summary>
public sealed record CustomLayoutNotificationDetails(
    string? ExpandedLayoutXml = null,
    string? CollapsedLayoutXml = null,
    ImageNotificationDetails? ExpandedImage = null,
    ImageNotificationDetails? CollapsedImage = null);

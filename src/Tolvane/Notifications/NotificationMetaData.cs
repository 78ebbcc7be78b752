/*
 * Carries either two layout names or a picture with its texts, written as JSON by
 * NotificationManager; DesktopNotificationCenter reads back only the picture's path.
 */
using Newtonsoft.Json;

namespace Tolvane.Notifications;

/// <summary>What a notification carries for whoever draws it.</summary>
internal sealed class NotificationMetaData
{
    [JsonProperty("elfn")]
    public string? ExpandedLayoutFileName { get; init; }

    [JsonProperty("clfn")]
    public string? CollapsedLayoutFileName { get; init; }

    [JsonProperty("ip")]
    public string? ImagePath { get; init; }

    [JsonProperty("t")]
    public string? Title { get; init; }

    [JsonProperty("b")]
    public string? Body { get; init; }
}

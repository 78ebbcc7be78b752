using Tolvane.Assets;

namespace Tolvane.Notifications;

/// <summary>The kinds of notifications that a player can switch off one by one, where the system lets them.</summary>
public sealed class NotificationChannels : VelkoAsset
{
    public List<NotificationChannel> Channels { get; init; } = [];
}

public sealed record NotificationChannel(string ChannelId, string ChannelName, ChannelImportance ChannelImportance, string ChannelDescription);

public enum ChannelImportance
{
    None = 0,
    Low = 2,
    Default = 3,
    High = 4,
}

using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Players;
using Tolvane.Preferences;
using Tolvane.Tracking;

namespace Tolvane.Notifications;

/// <summary>Reminders on the desktop. None for now.</summary>
public sealed class NotificationManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } =
    [
        typeof(DeviceDetails), typeof(CommonPrefsManager), typeof(AssetProvider), typeof(Track),
    ];
}

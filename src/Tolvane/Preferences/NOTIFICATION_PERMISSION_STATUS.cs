namespace Tolvane.Preferences;

/// <summary>What the operating system lets the game do; stored by number.</summary>
public enum NOTIFICATION_PERMISSION_STATUS
{
    NOTIF_PERMISSION_DENIED = 0,
    NOTIF_PERMISSION_UNDEFINED = 1,
    NOTIF_PERMISSION_ACCEPTED = 2,
}

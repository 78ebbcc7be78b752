using Tolvane.Core;
using Tolvane.Data;

namespace Tolvane.Preferences;

/// <summary>
/// What the player has set for this device. Every setter marks the file dirty and tells the listeners, also when the
/// value stays the same.
/// </summary>
public sealed class CommonPrefsManager : BaseManager
{
    private readonly CommonPrefsFileHandler _file = new();

    public Action<bool>? VibrationToggled { get; set; }

    public Action<bool>? SfxToggled { get; set; }

    public Action<bool>? MusicToggled { get; set; }

    public Action<bool>? LargeFontToggled { get; set; }

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler)];

    public bool SfxEnabled
    {
        get => Prefs.SfxEnabled;
        set => Toggle(prefs => prefs.SfxEnabled = value, value, SfxToggled);
    }

    public bool MusicEnabled
    {
        get => Prefs.MusicEnabled;
        set => Toggle(prefs => prefs.MusicEnabled = value, value, MusicToggled);
    }

    public bool VibrationEnabled
    {
        get => Prefs.VibrationEnabled;
        set => Toggle(prefs => prefs.VibrationEnabled = value, value, VibrationToggled);
    }

    public bool LargeFontEnabled
    {
        get => Prefs.LargeFontEnabled;
        set => Toggle(prefs => prefs.LargeFontEnabled = value, value, LargeFontToggled);
    }

    public int TimesNotificationPermissionPopupShown
    {
        get => Prefs.TimesNotificationPermissionPopupShown;
        set => Change(prefs => prefs.TimesNotificationPermissionPopupShown = value);
    }

    public NOTIFICATION_PERMISSION_STATUS NotificationPermissionStatus
    {
        get => Prefs.NotificationPermissionStatus;
        set => Change(prefs => prefs.NotificationPermissionStatus = value);
    }

    private CommonPrefsDataObject Prefs => _file.CommonPrefs;

    public override Task Initialize() => _file.AsyncLoadDataAndRegisterHandler();

    public override void Dispose() => _file.Dispose();

    private void Change(Action<CommonPrefsDataObject> change) => _file.Change(change);

    private void Toggle(Action<CommonPrefsDataObject> change, bool value, Action<bool>? listeners)
    {
        Change(change);
        listeners?.Invoke(value);
    }
}

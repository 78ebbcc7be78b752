using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;

namespace Tolvane.Preferences;

/// <summary>
/// What the player has set for this device. Every setter marks the file dirty and tells the listeners, also when the
/// value stays the same.
/// </summary>
public sealed class CommonPrefsManager : BaseManager
{
    private CommonPrefsFileHandler? _commonPrefsFileHandler;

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

    private CommonPrefsFileHandler File =>
        _commonPrefsFileHandler ?? throw new InvalidOperationException("The preferences are not loaded yet.");

    private CommonPrefsDataObject Prefs => File.CommonPrefs;

    public override async Task Initialize()
    {
        _commonPrefsFileHandler = new CommonPrefsFileHandler();
        try
        {
            await _commonPrefsFileHandler.AsyncLoadDataAndRegisterHandler();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }

    public override void Dispose() => _commonPrefsFileHandler?.Dispose();

    private void Change(Action<CommonPrefsDataObject> change) => File.Change(change);

    private void Toggle(Action<CommonPrefsDataObject> change, bool value, Action<bool>? listeners)
    {
        Change(change);
        listeners?.Invoke(value);
    }
}

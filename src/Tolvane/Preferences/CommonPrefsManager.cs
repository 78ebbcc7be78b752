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
        set => Toggle(Prefs.SfxEnabled = value, SfxToggled);
    }

    public bool MusicEnabled
    {
        get => Prefs.MusicEnabled;
        set => Toggle(Prefs.MusicEnabled = value, MusicToggled);
    }

    public bool VibrationEnabled
    {
        get => Prefs.VibrationEnabled;
        set => Toggle(Prefs.VibrationEnabled = value, VibrationToggled);
    }

    public bool LargeFontEnabled
    {
        get => Prefs.LargeFontEnabled;
        set => Toggle(Prefs.LargeFontEnabled = value, LargeFontToggled);
    }

    public int TimesNotificationPermissionPopupShown
    {
        get => Prefs.TimesNotificationPermissionPopupShown;
        set
        {
            Prefs.TimesNotificationPermissionPopupShown = value;
            Prefs.DirtyBit = true;
        }
    }

    public NOTIFICATION_PERMISSION_STATUS NotificationPermissionStatus
    {
        get => Prefs.NotificationPermissionStatus;
        set
        {
            Prefs.NotificationPermissionStatus = value;
            Prefs.DirtyBit = true;
        }
    }

    private CommonPrefsDataObject Prefs =>
        _commonPrefsFileHandler?.CommonPrefs ?? throw new InvalidOperationException("The preferences are not loaded yet.");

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

    private void Toggle(bool value, Action<bool>? listeners)
    {
        Prefs.DirtyBit = true;
        listeners?.Invoke(value);
    }
}

using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Preferences;

internal sealed class CommonPrefsDataObject : DataObject
{
    [JsonProperty("sfx")]
    public bool SfxEnabled { get; set; } = true;

    [JsonProperty("mus")]
    public bool MusicEnabled { get; set; } = true;

    [JsonProperty("vib")]
    public bool VibrationEnabled { get; set; } = true;

    [JsonProperty("nps")]
    public int TimesNotificationPermissionPopupShown { get; set; }

    [JsonProperty("lf")]
    public bool LargeFontEnabled { get; set; }

    [JsonProperty("np")]
    public NOTIFICATION_PERMISSION_STATUS NotificationPermissionStatus { get; set; } =
        NOTIFICATION_PERMISSION_STATUS.NOTIF_PERMISSION_UNDEFINED;
}

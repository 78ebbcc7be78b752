using Tolvane.Data;

namespace Tolvane.Preferences;

internal sealed class CommonPrefsFileHandler() : FileHandler<CommonPrefsDataObject>("prefs.txt")
{
    public CommonPrefsDataObject CommonPrefs => DataModifier;
}

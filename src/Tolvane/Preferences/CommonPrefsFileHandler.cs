using Tolvane.Data;

namespace Tolvane.Preferences;

public sealed class CommonPrefsFileHandler() : FileHandler<CommonPrefsDataObject>("prefs.txt")
{
    public CommonPrefsDataObject CommonPrefs => DataModifier;
}

using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;

namespace Tolvane.Profiles;

/// <summary>Reads the texts and picks the language: the player's own, at the first start that of the device.</summary>
public sealed class LocalizationWrapper : BaseManager
{
    private const string Default = "English";

    public override List<Type> Dependencies { get; } = [typeof(PlayerProfileManager)];

    private PlayerProfileManager Profile => Needed<PlayerProfileManager>();

    public override async Task Initialize()
    {
        await LocalizationManager.Read();
        if (Profile.GetIsDefaultLanguageSet())
        {
            SetLanguage(Profile.GetCurrentLanguage());
            return;
        }

        SetLanguage(CommonUtil.Native.GetSystemLanguage());
        Profile.SetDefaultLanguageSet();
    }

    /// <summary>English takes the place of a language that has no texts.</summary>
    public void SetLanguage(string? language)
    {
        LocalizationManager.Language = language != null && LocalizationManager.IsLanguageAvailable(language) ? language : Default;
        Profile.SetCurrentLanguage(LocalizationManager.Language);
    }
}

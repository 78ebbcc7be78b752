using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;

namespace Tolvane.Profiles;

/// <summary>Reads the texts and picks the language: the player's own, at the first start that of the device.</summary>
public sealed class LocalizationWrapper : BaseManager
{
    private const string Default = "English";

    private PlayerProfileManager? _profile;

    public override List<Type> Dependencies { get; } = [typeof(PlayerProfileManager)];

    public override void SetDependencies(Dictionary<Type, IManager> dependencies) =>
        _profile = dependencies.Get<PlayerProfileManager>();

    public override async Task Initialize()
    {
        await LocalizationManager.Read();
        if (_profile!.GetIsDefaultLanguageSet())
        {
            SetLanguage(_profile.GetCurrentLanguage());
            return;
        }

        SetLanguage(CommonUtil.Native.GetSystemLanguage());
        _profile.SetDefaultLanguageSet();
    }

    /// <summary>English takes the place of a language that has no texts.</summary>
    public void SetLanguage(string? language)
    {
        LocalizationManager.Language = language != null && LocalizationManager.IsLanguageAvailable(language) ? language : Default;
        _profile?.SetCurrentLanguage(LocalizationManager.Language);
    }
}

using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Downloads;
using Tolvane.Players;

namespace Tolvane.Profiles;

/// <summary>The player's name and language. Pictures, flags and the profiles of others are still to come.</summary>
public sealed class PlayerProfileManager : BaseManager, IFeatureToCome
{
    private readonly PlayerProfileFileHandler _fileHandler = new();

    public override List<Type> Dependencies { get; } =
    [
        typeof(CommonDataHandler), typeof(AssetProvider), typeof(DeviceDetails), typeof(DownloadManager),
    ];

    private PlayerProfileDataObject Profile => _fileHandler.DataModifier;

    public override async Task Initialize()
    {
        try
        {
            await _fileHandler.AsyncLoadDataAndRegisterHandler();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }

    public override void Dispose() => _fileHandler.Dispose();

    public string? GetPlayerName() => Profile.PlayerName;

    public void SetPlayerName(string name) => _fileHandler.Change(profile => profile.PlayerName = name);

    public bool GetIsDefaultLanguageSet() => Profile.IsDefaultLanguageSet;

    public void SetDefaultLanguageSet() => _fileHandler.Change(profile => profile.IsDefaultLanguageSet = true);

    public string? GetCurrentLanguage() => Profile.CurrentLanguage;

    public void SetCurrentLanguage(string language) => _fileHandler.Change(profile => profile.CurrentLanguage = language);
}

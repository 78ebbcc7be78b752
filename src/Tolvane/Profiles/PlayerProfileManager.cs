/*
 * Reads and changes the player's saved name and language, and starts the loading of pictures and
 * flags. The getters rely on the file that Initialize loads. Initialize awaits that file and the
 * player's picture, while bot pictures and flags may still be loading after it returns. Dispose
 * ends the round of downloads and detaches from the device.
 */
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Downloads;
using Tolvane.Players;

namespace Tolvane.Profiles;

/// <summary>The player's name and language, and the names, pictures and flags of all who take part in contests.</summary>
public sealed partial class PlayerProfileManager : BaseManager
{
    private readonly PlayerProfileFileHandler _fileHandler = new();
    private readonly ProfileNameGenerator _nameGenerator = new();
    private PlayerProfileSettingsAsset? _settings;

    public override List<Type> Dependencies { get; } =
    [
        typeof(CommonDataHandler), typeof(AssetProvider), typeof(DeviceDetails), typeof(DownloadManager),
    ];

    private AssetProvider Assets => Needed<AssetProvider>();

    private DeviceDetails Device => Needed<DeviceDetails>();

    private PlayerProfileDataObject Profile => _fileHandler.DataModifier;

    /// <summary>In capitals; empty where it is not known. It comes from an answer of the network.</summary>
    private string PlayerCountry =>
        Device.GetCountryCode() is { Length: 2 } code && code.All(char.IsAsciiLetter) ? code.ToUpperInvariant() : "";

    public override async Task Initialize()
    {
        // Comes first because the default name below is given only where the loaded profile has
        // none.
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        await LoadDefaultPlayerProfilePic();
        LoadBotProfilePics().FireAndForgetSafeAsync(Dudodu.Instance);
        LoadShippedFlags();
        CheckAndPopulateDefaultData();
        // Has to be set before the next call: while _settings is null, flag downloads and first
        // names for bots both count as switched off.
        _settings = Assets.LoadConfigAssetAsync<PlayerProfileSettingsAsset>();
        CheckAndDownloadCountryFlags();
    }

    public override void Dispose()
    {
        // Read by the download loop, which stops at its next turn. Below, removing a handler that
        // was not attached does nothing.
        _isDisposed = true;
        Device.OnCountryReceivedAction -= LoadPlayersFlag;
        Device.OnCountryReceivedAction -= MakeListAndDownloadCountryFlags;
        _fileHandler.Dispose();
    }

    public string? GetPlayerName() => Profile.PlayerName;

    public void SetPlayerName(string name) => _fileHandler.Change(profile => profile.PlayerName = name);

    public bool GetIsDefaultLanguageSet() => Profile.IsDefaultLanguageSet;

    public void SetDefaultLanguageSet() => _fileHandler.Change(profile => profile.IsDefaultLanguageSet = true);

    public string? GetCurrentLanguage() => Profile.CurrentLanguage;

    public void SetCurrentLanguage(string language) => _fileHandler.Change(profile => profile.CurrentLanguage = language);

    private void CheckAndPopulateDefaultData()
    {
        if (string.IsNullOrEmpty(Profile.PlayerName))
            SetPlayerName(_nameGenerator.GetAlliterativeName());
    }
}

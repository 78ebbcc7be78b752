using Tolvane.Assets;

namespace Tolvane.Profiles;

public sealed class PlayerProfileSettingsAsset : VelkoAsset
{
    /// <summary>Where the flag service has an address.</summary>
    public bool DownloadCountryFlags { get; init; }

    /// <summary>Some bots have a real first name.</summary>
    public bool SeedRealNamesInBots { get; init; }
}

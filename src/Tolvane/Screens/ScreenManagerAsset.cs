using Engine.Scene;
using Tolvane.Assets;
using Tolvane.Screens.Host;

namespace Tolvane.Screens;

/// <summary>Which content holds each screen, what is loaded ahead, and which popups lie above everything.</summary>
public sealed class ScreenManagerAsset : VelkoAsset
{
    private Dictionary<Type, string>? _screenManagerDictionary;

    /// <summary>Loaded at start-up. A type that is listed only here cannot be opened.</summary>
    public List<ScreenManagerAssetEntry> PriorityMapAssetReferences { get; init; } = [];

    public List<ScreenManagerAssetEntry> MapAssetReferences { get; init; } = [];

    /// <summary>These open in the layer above all screens, and also while no screen exists.</summary>
    public List<Type> ImportantPopups { get; init; } = [];

    /// <summary>Opens where another screen cannot be set up.</summary>
    public Type? HomeScreen { get; init; }

    /// <summary>Keep room for the ad banner on every screen, shown or not.</summary>
    public bool LeaveBannerSpace { get; init; }

    /// <summary>Fills the kept room while no banner shows.</summary>
    public Template<BannerAlternative>? BannerAlternative { get; init; }

    /// <summary>Type to content key; of two entries for a type the first holds.</summary>
    public IReadOnlyDictionary<Type, string> ScreenManagerDictionary => _screenManagerDictionary ??= BuildDictionary();

    public IEnumerable<string> PriorityScreens => PriorityMapAssetReferences.Select(entry => entry.Template);

    private Dictionary<Type, string> BuildDictionary()
    {
        var dictionary = new Dictionary<Type, string>();
        foreach (var entry in MapAssetReferences)
            dictionary.TryAdd(entry.ScreenType, entry.Template);
        return dictionary;
    }
}

using Engine.Scene;
using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Screens;

namespace Tolvane.House;

/// <summary>What the game has to say where others would show ads.</summary>
public sealed class HouseMessages : VelkoAsset
{
    /// <summary>Facts and tips, for a break.</summary>
    public IReadOnlyList<HouseMessage> ForBreaks { get; init; } = [];

    /// <summary>Short ones, for the strip.</summary>
    public IReadOnlyList<HouseMessage> ForStrip { get; init; } = [];

    /// <summary>How the strip looks.</summary>
    public required Template<HouseStrip> Strip { get; init; }

    public static HouseMessages? Find() => DependencyProvider.TryGetInstance<AssetProvider>()?.LoadConfigAssetAsync<HouseMessages>();
}

/// <param name="Text">Its English key.</param>
/// <param name="Art">The picture beside it.</param>
public sealed record HouseMessage(string Text, string Art)
{
    /// <summary>Solved, with a space between its parts; empty for none.</summary>
    public string Equation { get; init; } = "";

    /// <summary>The screen of the feature that it is about.</summary>
    public Type? Screen { get; init; }

    /// <summary>Leads there.</summary>
    public Action? Open { get; init; }

    /// <summary>The player has come far enough for it.</summary>
    public Func<bool> IsOpen { get; init; } = () => true;

    /// <summary>There is something to discover for this player.</summary>
    public bool IsNews => Screen != null && DependencyProvider.TryGetInstance<ScreenManager>()?.GetLifetimeScreenSeenCount(Screen) == 0;
}

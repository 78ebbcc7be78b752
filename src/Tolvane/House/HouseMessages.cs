using Engine.Scene;
using Tolvane.Assets;
using Tolvane.Core;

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

    public static HouseMessages? Find() => DependencyProvider.Get<AssetProvider>().LoadConfigAssetAsync<HouseMessages>();
}

/// <param name="Text">Its English key.</param>
/// <param name="Art">The picture beside it.</param>
public sealed record HouseMessage(string Text, string Art)
{
    /// <summary>Solved, with a space between its parts; empty for none.</summary>
    public string Equation { get; init; } = "";

    /// <summary>Leads to the feature that it is about.</summary>
    public Action? Open { get; init; }

    /// <summary>The player has come far enough for it.</summary>
    public Func<bool> IsOpen { get; init; } = () => true;

    /// <summary>There is something to discover for this player.</summary>
    public Func<bool> IsNews { get; init; } = () => false;
}

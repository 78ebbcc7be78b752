using Tolvane.Assets;

namespace Tolvane.Economy;

/// <summary>The products that free a player of ads. One of them is on offer.</summary>
public sealed class NoAdsPackageAsset : VelkoAsset
{
    public required IReadOnlyList<string> ProductIds { get; init; }

    /// <summary>The entry of the remote configuration that chooses the product.</summary>
    public required string RuntimeName { get; init; }

    /// <summary>The class of that entry, a <see cref="NoAdsRuntimeObject"/>.</summary>
    public required Type RuntimeObject { get; init; }
}

/// <summary>A game's settings of the offer.</summary>
public abstract class NoAdsRuntimeObject
{
    /// <summary>From 0.</summary>
    public abstract int NoAdsPackageIndex { get; }
}

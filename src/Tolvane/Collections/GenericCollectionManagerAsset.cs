using Tolvane.Assets;

namespace Tolvane.Collections;

/// <summary>All collections of the game. Without it the mechanic is off.</summary>
public sealed class GenericCollectionManagerAsset : VelkoAsset
{
    public required IReadOnlyDictionary<CollectionFeatureNameEnum, GenericCollectionAsset> GenericCollections { get; init; }
}

using Tolvane.Assets;
using Tolvane.Items;

namespace Tolvane.Collections;

/// <summary>What is to be collected, and what for.</summary>
public sealed class GenericCollectionAsset : VelkoAsset
{
    /// <summary>Makes what runs the collection.</summary>
    public Func<GenericCollectionMechanic> MakeMechanic { get; init; } = () => new GenericCollectionMechanic();

    public required IReadOnlyList<CollectionFeatureCheckpointConfig> Checkpoints { get; init; }

    /// <summary>After this time all begins anew; 0 for never.</summary>
    public long DurationInSeconds { get; init; }

    /// <summary>It also begins anew once every reward is taken.</summary>
    public bool IsRepeatingCollection { get; init; }
}

/// <param name="ItemsToCollect">By item; all that were collected since the beginning count.</param>
/// <param name="RewardsForCheckpoint">Given when the player takes them.</param>
public sealed record CollectionFeatureCheckpointConfig(
    IReadOnlyDictionary<string, int> ItemsToCollect, params IReadOnlyList<InventoryGrantItem> RewardsForCheckpoint)
{
    public int Total => ItemsToCollect.Values.Sum();
}

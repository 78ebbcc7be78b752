using Tolvane.Items;

namespace Tolvane.Collections;

/// <summary>The player wants the rewards of a checkpoint.</summary>
public readonly record struct TryCollectCheckpointRewardSignal(CollectionFeatureNameEnum FeatureName, int CheckpointIndex);

/// <param name="RewardsGranted">One line for each kind of item.</param>
public sealed record GrantedCheckpointRewardsSignal(IReadOnlyList<InventoryGrantItem> RewardsGranted, CollectionFeatureNameEnum Feature);

/// <summary>What a screen shows of the collection is out of date.</summary>
public readonly record struct RefreshUiSignal(CollectionFeatureNameEnum Feature, RefreshUiReason Reason);

public enum RefreshUiReason
{
    InventoryUpdated = 0,
    RewardGranted = 1,
    FeatureReset = 2,
}

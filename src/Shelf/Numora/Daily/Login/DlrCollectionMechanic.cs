using Tolvane.Collections;

namespace Numora.Daily.Login;

/// <summary>Counts the days on which a reward was taken. A box also opens those before it that were left.</summary>
internal sealed class DlrCollectionMechanic : GenericCollectionMechanic
{
    public int GetTotalItemsToCollectCount() => Checkpoints.LastOrDefault()?.Total ?? 0;

    /// <summary>Boxes that wait.</summary>
    public int IsAnyCheckpointCompleted() => CountPending();

    public override void TryCollectCheckpointReward(TryCollectCheckpointRewardSignal signal) =>
        GrantRewardsForCheckpoint(Enumerable.Range(0, Math.Min(signal.CheckpointIndex + 1, Checkpoints.Count)).Where(IsReached));
}

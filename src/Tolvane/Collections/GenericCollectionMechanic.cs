/*
 * Runs one collection: it counts item changes, works out which checkpoints are reached, grants
 * their rewards and starts a new cycle when the time is over or everything was taken. Initialize
 * has to come first, since it sets the config, the manager and the saved record that the rest
 * reads. After that the manager passes in item changes and requests to collect, while a countdown
 * timer calls EndCycle. Writes to the saved record go through the manager's Change, and progress,
 * grants and resets are followed by a refresh signal.
 */
using Tolvane.Common;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Timing;

namespace Tolvane.Collections;

/// <summary>One collection. Any change of an item that it wants counts, also where the item is taken away.</summary>
public class GenericCollectionMechanic : IDisposable
{
    private GenericCollectionMechanicManager _manager = null!;
    private CountDownTimer? _resetTimer;

    /// <summary>Told the seconds left, every second.</summary>
    public Action<long>? OnTimerChangedAction { get; set; }

    /// <summary>The time is over, and all begins anew.</summary>
    public Action? OnTimerCompletedAction { get; set; }

    public CollectionFeatureNameEnum FeatureName { get; private set; } = null!;

    public GenericCollectionAsset Config { get; private set; } = null!;

    /// <summary>
    /// The very object the file handler keeps, so it is edited in place; a new object here would no
    /// longer be the stored one.
    /// </summary>
    public SingleGenericCollectionManagerDataObject Data { get; private set; } = null!;

    public IReadOnlyList<CollectionFeatureCheckpointConfig> Checkpoints => Config.Checkpoints;

    public int TotalItemsCollected => Data.TotalItemsCollected;

    public int CompletedCheckpoints => Data.CurrentCheckpoint;

    /// <summary>Unix seconds.</summary>
    public long EndTime => Data.StartTime + Config.DurationInSeconds;

    public GenericCollectionMechanic Initialize(
        GenericCollectionAsset config, GenericCollectionMechanicManager manager, CollectionFeatureNameEnum featureName)
    {
        (Config, _manager, FeatureName) = (config, manager, featureName);
        Data = manager.GetDataModifierForFeature(featureName);
        // Needs Config and Data, and may at once reset a cycle that ended while the game was not
        // running.
        CheckAndSetTimers();
        return this;
    }

    /// <summary>At most one checkpoint is reached with each change.</summary>
    public void OnInventoryItemUpdated(InventoryItemEnum item, InventoryUpdateValues change)
    {
        // Once the last checkpoint is completed nothing more is counted until a reset puts
        // CurrentCheckpoint back to 0. This test also keeps the index passed to IsReached below
        // within the list.
        if (change.AbsDiff < 1 || CompletedCheckpoints >= Checkpoints.Count
            || !Checkpoints.Any(checkpoint => checkpoint.ItemsToCollect.ContainsKey(item.Value)))
            return;

        _manager.Change(() =>
        {
            Data.ItemsCollected[item.Value] = Data.GetItemCollected(item.Value) + change.AbsDiff;
            if (IsReached(CompletedCheckpoints))
                Data.CurrentCheckpoint++;
        });
        _manager.FireUiRefreshSignal(FeatureName, RefreshUiReason.InventoryUpdated);
    }

    /// <summary>Gives all that was reached, up to the first checkpoint that was not.</summary>
    public virtual void TryCollectCheckpointReward(TryCollectCheckpointRewardSignal signal) =>
        GrantRewardsForCheckpoint(Enumerable.Range(0, Checkpoints.Count).TakeWhile(IsReached));

    public bool IsCheckpointCollected(int index) => Data.IsCheckpointCollected(index);

    public bool AreAnyRewardsPending() => CountPending() > 0;

    public virtual void Dispose()
    {
        _manager?.TimeManager.DetachTimedEvent(_resetTimer);
        GC.SuppressFinalize(this);
    }

    protected int CountPending() => Enumerable.Range(0, Checkpoints.Count).Count(index => !IsCheckpointCollected(index) && IsReached(index));

    /// <summary>
    /// Counts run from the start of the cycle, not from the previous checkpoint: with checkpoints
    /// at 5 and 10 of an item, 10 collected reach both. A checkpoint that wants no items is reached
    /// from the start.
    /// </summary>
    protected bool IsReached(int index) =>
        Checkpoints[index].ItemsToCollect.All(wanted => Data.GetItemCollected(wanted.Key) >= wanted.Value);

    /// <summary>Those whose rewards were taken before give nothing.</summary>
    protected void GrantRewardsForCheckpoint(IEnumerable<int> indexes)
    {
        var granted = new OrderedDictionary<string, int>();
        // ToList fixes the choice before anything is granted, so a reward that itself counts as a
        // collected item cannot add checkpoints to this round.
        foreach (var index in indexes.Where(index => !IsCheckpointCollected(index)).ToList())
        {
            // Marked as taken before the grant, so a grant that fails halfway is not paid a second
            // time.
            _manager.Change(() => Data.RewardsCollectedFor.Add(index));
            _manager.GrantRewards(Checkpoints[index].RewardsForCheckpoint, FeatureName);
            foreach (var reward in Checkpoints[index].RewardsForCheckpoint)
                granted[reward.Item] = granted.GetValueOrDefault(reward.Item) + reward.Quantity;
        }

        if (granted.Count > 0)
        {
            _manager.FireGrantedSignal([.. granted.Select(line => new InventoryGrantItem(line.Value, line.Key))], FeatureName);
            _manager.FireUiRefreshSignal(FeatureName, RefreshUiReason.RewardGranted);
        }

        if (Config.IsRepeatingCollection && Enumerable.Range(0, Checkpoints.Count).All(IsCheckpointCollected))
            ResetMechanic();
    }

    private void CheckAndSetTimers()
    {
        if (Config.DurationInSeconds <= 0)
            return;

        if (Data.StartTime == 0)
            _manager.Change(() => Data.StartTime = CommonUtil.GetCurrentTimestamp());
        // A start of 1000 with a duration of 600 ends at 1600: at 1601 the cycle is reset, at 1600
        // it still gets a timer with 0 seconds left.
        if (SavedTime.IsFuture(Data.StartTime) || EndTime < CommonUtil.GetCurrentTimestamp())
        {
            // The reset calls this method again with a fresh start time and sets the timer there,
            // hence the return.
            ResetMechanic();
            return;
        }

        _manager.TimeManager.DetachTimedEvent(_resetTimer);
        _resetTimer = new CountDownTimer(
            EndTime - CommonUtil.GetCurrentTimestamp(), useUnscaledTime: true, seconds => OnTimerChangedAction?.Invoke(seconds), EndCycle);
        _manager.TimeManager.AttachTimedEvent(_resetTimer);
    }

    private void EndCycle()
    {
        // Listeners run before the reset and still see the counts of the old cycle. Rewards that
        // were reached but not taken are not granted here.
        OnTimerCompletedAction?.Invoke();
        ResetMechanic();
    }

    private void ResetMechanic()
    {
        _manager.Change(() =>
        {
            Data.CurrentCheckpoint = 0;
            Data.ItemsCollected.Clear();
            Data.StartTime = CommonUtil.GetCurrentTimestamp();
            Data.RewardsCollectedFor.Clear();
        });
        CheckAndSetTimers();
        _manager.FireUiRefreshSignal(FeatureName, RefreshUiReason.FeatureReset);
    }
}

/*
 * Connects the inventory, the signal bus and the saved file with the collections of the game.
 * Initialize loads the saved data, makes a mechanic for each configured collection and only then
 * subscribes. From then on inventory changes go to every mechanic, while a request to collect goes
 * to the one it names. The mechanics call back into this class to change their records, grant
 * rewards and fire signals.
 */
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Timing;

namespace Tolvane.Collections;

/// <summary>Turns what the player gets into progress towards rewards. It tells each collection of every change.</summary>
public sealed class GenericCollectionMechanicManager : BaseManager
{
    private readonly GenericCollectionFileHandler _fileHandler = new();
    private readonly Dictionary<CollectionFeatureNameEnum, GenericCollectionMechanic> _mechanics = [];

    public override List<Type> Dependencies { get; } =
    [
        typeof(SignalBus), typeof(InventoryManager), typeof(AssetProvider),
        typeof(TimeManager), typeof(CommonDataHandler),
    ];

    internal TimeManager TimeManager => Needed<TimeManager>();

    private SignalBus Bus => Needed<SignalBus>();

    private InventoryManager Inventory => Needed<InventoryManager>();

    public override async Task Initialize()
    {
        if (Needed<AssetProvider>().LoadConfigAssetAsync<GenericCollectionManagerAsset>() is not { } asset)
            return;

        // Has to finish before the mechanics are made, because each one fetches its saved record
        // while it is initialized.
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        // The config's own factory makes the mechanic, so a collection can run on a subclass.
        foreach (var (name, collection) in asset.GenericCollections)
            _mechanics[name] = collection.MakeMechanic().Initialize(collection, this, name);
        Inventory.InventoryUpdated += OnInventoryUpdated;
        Bus.Register<TryCollectCheckpointRewardSignal>(OnTryCollect);
    }

    public override void Dispose()
    {
        if (_mechanics.Count == 0)
            return;

        // Events go first, then the mechanics with their timers, and the file handler last,
        // because an item change or the end of a timer would still write through it.
        Inventory.InventoryUpdated -= OnInventoryUpdated;
        Bus.Unregister<TryCollectCheckpointRewardSignal>(OnTryCollect);
        foreach (var mechanic in _mechanics.Values)
            mechanic.Dispose();
        _fileHandler.Dispose();
    }

    /// <summary>Null where the game has none of that name.</summary>
    public GenericCollectionMechanic? GetMechanic(CollectionFeatureNameEnum featureName) => _mechanics.GetValueOrDefault(featureName);

    public SingleGenericCollectionManagerDataObject GetDataModifierForFeature(CollectionFeatureNameEnum featureName) =>
        _fileHandler.GetFeatureDataReference(featureName);

    /// <summary>
    /// The handler's data object is ignored since each mechanic edits its own record, which that
    /// object already holds. Going through the handler is what makes it aware of the edit.
    /// </summary>
    internal void Change(Action change) => _fileHandler.Change(_ => change());

    internal void GrantRewards(IEnumerable<InventoryGrantItem> rewards, CollectionFeatureNameEnum featureName)
    {
        // The text of the collection goes along with each reward to the inventory.
        foreach (var reward in rewards)
            Inventory.AddToInventory(reward, featureName.Value);
    }

    /// <summary>What was granted stays granted, whatever its listeners do.</summary>
    internal void FireGrantedSignal(IReadOnlyList<InventoryGrantItem> grants, CollectionFeatureNameEnum featureName) =>
        Guard.Run(() => Bus.Fire(new GrantedCheckpointRewardsSignal(grants, featureName)));

    internal void FireUiRefreshSignal(CollectionFeatureNameEnum featureName, RefreshUiReason reason) =>
        Bus.Fire(new RefreshUiSignal(featureName, reason));

    private void OnInventoryUpdated(InventoryItemEnum item, InventoryUpdateValues change)
    {
        foreach (var mechanic in _mechanics.Values)
            mechanic.OnInventoryItemUpdated(item, change);
    }

    private void OnTryCollect(TryCollectCheckpointRewardSignal signal)
    {
        // A request that names an unknown collection is dropped.
        if (GetMechanic(signal.FeatureName) is { } mechanic)
            Guard.Run(() => mechanic.TryCollectCheckpointReward(signal));
    }
}

using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Timing;

namespace Tolvane.Economy.RefillingItems;

/// <summary>
/// Gives items that come back with time, one after every cooldown until the player has as many as the configuration allows,
/// whether the game runs or not. Time with a full purse is not stored up.
/// </summary>
public sealed class RefillingInventoryManager : BaseManager
{
    private const int SecondsInMinute = 60;

    private readonly RefillingInventoryFileHandler _fileHandler = new();
    private readonly Dictionary<InventoryItemEnum, CountDownEvent> _countDownEvents = [];

    /// <summary>What other managers gave or took while the game was still starting.</summary>
    private readonly Dictionary<InventoryItemEnum, int> _preBootDiff = [];

    private RefillingInventoryConfig? _config;
    private bool _didBootLoaded;
    private bool _isFirstRefreshDone;

    /// <summary>Told how many have just come back.</summary>
    public event Action<InventoryItemEnum, int>? OnRemainingCountChanged;

    /// <summary>Told every second while the player waits: seconds until the next one.</summary>
    public event Action<InventoryItemEnum, long>? OnTimerChanged;

    /// <summary>Told when a wait is over and what it brought is in the inventory.</summary>
    public event Action<InventoryItemEnum>? OnTimerEnd;

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(TimeManager), typeof(InventoryManager)];

    private static long Now => CommonUtil.GetCurrentTimestamp();

    private InventoryManager Inventory => Needed<InventoryManager>();

    private IEnumerable<InventoryItemEnum> Items => _config!.Configs.Keys.Select(item => InventoryItemEnum.GetEnumValue(item.Item));

    public override async Task Initialize()
    {
        _config = Needed<AssetProvider>().LoadConfigAssetAsync<RefillingInventoryConfig>();
        if (_config == null)
        {
            Dudodu.LogWarning("skipping RefillingInventoryConfig");
            return;
        }

        if (Inventory.HasFailed)
            throw new InvalidOperationException("Nobody knows what the player has: nothing comes back.");

        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        foreach (var item in Items)
            _fileHandler.Begin(item, Now);
        BootDependencyEvents.BootDependenciesBoundSignal += RefreshInventoryOnBootLoaded;
        Inventory.InventoryUpdated += DoOnInventoryUpdated;
    }

    public int GetInventoryCount(InventoryItemEnum item) => Inventory.GetCountForItem(item);

    /// <exception cref="KeyNotFoundException">The item does not come back.</exception>
    public int GetMaxCount(InventoryItemEnum item) => HasFailed ? 0 :
        Find(item)?.MaxAmountFromRefilling ?? throw new KeyNotFoundException($"{item.Value} does not come back with time.");

    /// <summary>Seconds until the next one; 0 while nobody waits.</summary>
    public long GetRemainingTime(InventoryItemEnum item) => _countDownEvents.GetValueOrDefault(item)?.RemainingTime ?? 0;

    /// <summary>-1 for an item that does not come back.</summary>
    public int GetTotalTimeInMinsForOneOf(InventoryItemEnum item) => Find(item)?.CoolDownTimeInMins ?? -1;

    public override void Dispose()
    {
        BootDependencyEvents.BootDependenciesBoundSignal -= RefreshInventoryOnBootLoaded;
        Inventory.InventoryUpdated -= DoOnInventoryUpdated;
        _fileHandler.Dispose();
    }

    private RefillingInventorySingleConfig? Find(InventoryItemEnum item) =>
        _config?.Configs.GetValueOrDefault(new SerializableInventoryItemEnum(item));

    private void RefreshInventoryOnBootLoaded()
    {
        BootDependencyEvents.BootDependenciesBoundSignal -= RefreshInventoryOnBootLoaded;
        _didBootLoaded = true;
        foreach (var item in Items)
            Refresh(item);
        _isFirstRefreshDone = true;
    }

    private void DoOnInventoryUpdated(InventoryItemEnum item, InventoryUpdateValues values)
    {
        if (Find(item) == null)
            return;
        if (!_didBootLoaded)
            _preBootDiff[item] = _preBootDiff.GetValueOrDefault(item) + values.ActualDiff;
        if (!_isFirstRefreshDone)
            return;

        // There were enough until now: the wait begins.
        if (!_countDownEvents.ContainsKey(item))
            _fileHandler.SetStart(item, Now);
        Refresh(item);
    }

    private void Refresh(InventoryItemEnum item)
    {
        // The clock may have been turned back.
        _fileHandler.SetStart(item, Math.Min(_fileHandler.GetStart(item), Now));
        if (GetInventoryCount(item) < GetMaxCount(item))
            GiveDue(item);
        if (GetInventoryCount(item) >= GetMaxCount(item))
            StopCountDown(item);
    }

    private void GiveDue(InventoryItemEnum item)
    {
        _preBootDiff.Remove(item, out var preBootDiff);
        var (start, period) = (_fileHandler.GetStart(item), GetTotalTimeInMinsForOneOf(item) * SecondsInMinute);
        var missing = GetMaxCount(item) - GetInventoryCount(item);
        var units = (int)Math.Clamp(preBootDiff + (Now - start) / period, 0, missing);
        if (units > 0)
            Give(item, units, start + units * period);
        if (units < missing)
            StartCountDown(item, _fileHandler.GetStart(item) + period);
    }

    /// <summary>The addition comes back here as a change of the inventory, and has to find the new start.</summary>
    private void Give(InventoryItemEnum item, int units, long start)
    {
        _fileHandler.SetStart(item, start);
        Inventory.AddToInventory(item, units, "refilling");
        OnRemainingCountChanged?.Invoke(item, units);
    }

    private void StartCountDown(InventoryItemEnum item, long end)
    {
        StopCountDown(item);
        _countDownEvents[item] = new CountDownTimer(
            end - Now, useUnscaledTime: true, seconds => OnTimerChanged?.Invoke(item, seconds), () => EndWait(item));
        Needed<TimeManager>().AttachTimedEvent(_countDownEvents[item]);
    }

    /// <summary>Who has waited gets one, though the clock went back meanwhile.</summary>
    private void EndWait(InventoryItemEnum item)
    {
        _fileHandler.SetStart(item, Math.Min(_fileHandler.GetStart(item), Now - GetTotalTimeInMinsForOneOf(item) * SecondsInMinute));
        Refresh(item);
        OnTimerEnd?.Invoke(item);
    }

    private void StopCountDown(InventoryItemEnum item)
    {
        if (_countDownEvents.Remove(item, out var countDown))
            Needed<TimeManager>().DetachTimedEvent(countDown);
    }
}

using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Items;
using Tolvane.Players;

namespace Tolvane.Inventory;

/// <summary>The one owner of what the player has. Every grant and every spend goes through here.</summary>
public sealed partial class InventoryManager : BaseManager
{
    private readonly InventoryFileHandler _fileHandler = new();

    /// <summary>Told of every change of any item.</summary>
    public event Action<InventoryItemEnum, InventoryUpdateValues>? InventoryUpdated;

    public override List<Type> Dependencies { get; } =
    [
        typeof(CommonDataHandler), typeof(AssetProvider), typeof(GameCallbacksHandler), typeof(UserDataHandler),
    ];

    /// <summary>What the player has was read, and what changes is saved.</summary>
    public bool IsRead { get; private set; }

    private OrderedDictionary<string, int> Items => _fileHandler.DataModifier.Items;

    public override async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        IsRead = true;
        await TryAddDefaultCurrency();
        new InventoryCompensationFromServer(Needed<UserDataHandler>(), this, _fileHandler).TryCompensation()
            .FireAndForgetSafeAsync(Dudodu.Instance);
        TrackInventory();
    }

    public override void Dispose()
    {
        InventoryUpdated = null;
        _fileHandler.Dispose();
    }

    public int GetCountForItem(InventoryItemEnum item) => Items.GetValueOrDefault(item.Value);

    /// <summary>The game follows this item in its telemetry.</summary>
    public bool IsInventoryItem(InventoryItemEnum item) => Needed<GameCallbacksHandler>().GetInventoryItems().Contains(item);

    /// <param name="item">What is added.</param>
    /// <param name="count">How many; a gift may also take something away.</param>
    /// <param name="source">Where it comes from, for telemetry.</param>
    /// <param name="trackP">The kind of change, for telemetry.</param>
    public void AddToInventory(InventoryItemEnum item, int count, string source, string trackP = "earn") =>
        Change(item, count, count, source, trackP);

    /// <exception cref="KeyNotFoundException">The grant names an item that does not exist.</exception>
    public void AddToInventory(GenericGrantItem grantItem, string source) =>
        AddToInventory(InventoryItemEnum.GetEnumValue(grantItem.Item), grantItem.Quantity, source);

    /// <summary>Answers false, and changes nothing, when there is not enough.</summary>
    public bool TryRemoveFromInventory(InventoryItemEnum item, int count, string source)
    {
        if (!Items.TryGetValue(item.Value, out var present) || present < count)
            return false;

        Change(item, count, -count, source, "spend");
        return true;
    }

    /// <summary>What of each default amount the player has been given.</summary>
    public IReadOnlyDictionary<string, int> GetDefaultInventoryDict() => _fileHandler.DataModifier.DefaultInventoryDict;

    private void Change(InventoryItemEnum item, int count, int difference, string source, string trackP)
    {
        var total = (int)Math.Clamp((long)GetCountForItem(item) + difference, int.MinValue, int.MaxValue);
        _fileHandler.Change(data => data.Items[item.Value] = total);
        var isFollowed = IsInventoryItem(item);
        if (isFollowed)
            TrackCash(item, total, count, source, trackP);
        InventoryUpdated?.Invoke(item, new InventoryUpdateValues(total, count, difference));
        if (isFollowed)
            TrackInventory();
    }

    /// <summary>Grants what the default amounts have grown by since the player last got them. It is no news to anybody.</summary>
    private async Task TryAddDefaultCurrency()
    {
        if (await Needed<AssetProvider>().LoadAssetAsync<DefaultInventoryAsset>(DefaultInventoryAsset.Key) is not { } defaults)
            return;

        _fileHandler.Change(data =>
        {
            var isOldFile = data.DefaultInventoryDict.Count == 0 && data.IsDefaultCurrencyAdded;
            foreach (var (item, amount) in defaults.DefaultInventories)
            {
                var granted = isOldFile ? amount : data.DefaultInventoryDict.GetValueOrDefault(item);
                if (granted < amount)
                    data.Items[item] = (int)Math.Min((long)data.Items.GetValueOrDefault(item) + amount - granted, int.MaxValue);
                data.DefaultInventoryDict[item] = Math.Max(granted, amount);
            }
        });
    }
}

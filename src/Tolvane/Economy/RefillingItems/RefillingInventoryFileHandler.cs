using Newtonsoft.Json;
using Tolvane.Data;
using Tolvane.Items;

namespace Tolvane.Economy.RefillingItems;

internal sealed class RefillingInventorySingleObjectData
{
    /// <summary>Unix seconds at which the present wait for one began.</summary>
    [JsonProperty("ftst")] public long FirstTriggerStartTimestamp { get; set; }
}

/// <summary>All waits, as "refilling_inv.txt" holds them.</summary>
internal sealed class RefillingInventoryDataObject : DataObject
{
    /// <summary>By the item's text.</summary>
    [JsonProperty("ro")] public Dictionary<string, RefillingInventorySingleObjectData> RefillingObjects { get; set; } = [];
}

internal sealed class RefillingInventoryFileHandler() : FileHandler<RefillingInventoryDataObject>("refilling_inv.txt")
{
    public long GetStart(InventoryItemEnum item) => DataModifier.RefillingObjects[item.Value].FirstTriggerStartTimestamp;

    public void SetStart(InventoryItemEnum item, long start) => Change(data => data.RefillingObjects[item.Value] = new() { FirstTriggerStartTimestamp = start });

    /// <summary>An item that nobody waited for yet begins its first wait.</summary>
    public void Begin(InventoryItemEnum item, long start)
    {
        if (!DataModifier.RefillingObjects.ContainsKey(item.Value))
            SetStart(item, start);
    }
}

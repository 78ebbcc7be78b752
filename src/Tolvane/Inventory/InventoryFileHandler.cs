using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.Inventory;

internal sealed class InventoryFileHandler() : FileHandler<InventoryDataObject>("inventory.dat");

[JsonObject(MemberSerialization.OptIn)]
internal sealed class InventoryDataObject : DataObject
{
    /// <summary>Counts by item text, in the order in which the items were first stored.</summary>
    [JsonProperty("inv", ItemConverterType = typeof(Within), ItemConverterParameters = [0, int.MaxValue])]
    public OrderedDictionary<string, int> Items { get; private set; } = [];

    /// <summary>Set by an earlier layout of the file, which did not note the amounts.</summary>
    [JsonProperty("isDefaultCurrencyAdded")]
    public bool IsDefaultCurrencyAdded { get; private set; }

    /// <summary>What was granted so far of each default amount.</summary>
    [JsonProperty("inventoryDict", ItemConverterType = typeof(Within), ItemConverterParameters = [0, int.MaxValue])]
    public Dictionary<string, int> DefaultInventoryDict { get; private set; } = [];

    /// <summary>The gift that was granted and could not be removed from the server yet.</summary>
    [JsonProperty("gift")]
    public string? GrantedGift { get; set; }
}

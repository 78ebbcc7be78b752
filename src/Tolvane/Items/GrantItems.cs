/*
 * Describes grants as a quantity and an item text, which InventoryManager.AddToInventory turns
 * into an item kind and a change of its count.
 */
using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Items;

/// <summary>Something given to the player.</summary>
public abstract record GenericGrantItem
{
    [JsonIgnore]
    public abstract int Quantity { get; }

    /// <summary>The item kind's text; looked up when it is granted.</summary>
    [JsonIgnore]
    public abstract string Item { get; }
}

[JsonObject(MemberSerialization.OptIn)]
public record InventoryGrantItem : GenericGrantItem
{
    [JsonProperty("quantity")]
    private readonly int _quantity;

    [JsonProperty("item")]
    [CustomEnumProperty(typeof(InventoryItemEnum))]
    private readonly string _item = "";

    /// <summary>
    /// Newtonsoft.Json creates the object here and then fills the two marked fields; a quantity
    /// left out of the JSON stays 0.
    /// </summary>
    [JsonConstructor]
    private InventoryGrantItem()
    {
    }

    public InventoryGrantItem(int quantity, string item) => (_quantity, _item) = (quantity, item);

    public InventoryGrantItem(int quantity, InventoryItemEnum item)
        : this(quantity, item.Value)
    {
    }

    public override int Quantity => _quantity;

    public override string Item => _item;
}

public sealed record RewardForPuzzle
{
    /// <summary>
    /// Stays an empty list when the content leaves it out, so a picture without rewards needs no
    /// null check.
    /// </summary>
    public List<InventoryGrantItem> RewardItems { get; init; } = [];
}

using Engine.Drawing;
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

/// <summary>Shown with a picture of its own.</summary>
public sealed record InventoryGrantItemWithIcon(int Amount, string Kind, Sprite Icon) : InventoryGrantItem(Amount, Kind);

/// <summary>A choice of grants by chance.</summary>
/// <param name="WeightedItems">The weights add up to 1.</param>
public sealed record InventoryGrantWeightedItem(IReadOnlyDictionary<InventoryGrantItem, float> WeightedItems);

/// <summary>One reward of a ladder or a wheel.</summary>
/// <param name="Reward">What is given.</param>
/// <param name="SpriteOverride">Name of a picture that is shown instead of the item's own.</param>
public sealed record SingleReward(InventoryGrantItem Reward, string? SpriteOverride = null);

public sealed record RewardForPuzzle
{
    public List<InventoryGrantItem> RewardItems { get; init; } = [];
}

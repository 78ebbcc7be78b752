namespace Tolvane.Items;

/// <summary>A choice of grants by chance.</summary>
/// <param name="WeightedItems">The weights add up to 1.</param>
public sealed record InventoryGrantWeightedItem(IReadOnlyDictionary<InventoryGrantItem, float> WeightedItems);

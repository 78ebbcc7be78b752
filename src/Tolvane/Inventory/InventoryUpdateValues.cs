namespace Tolvane.Inventory;

/// <param name="NewTotalCount">What the player has now.</param>
/// <param name="AbsDiff">The amount as it was asked for.</param>
/// <param name="ActualDiff">The change with its sign.</param>
public readonly record struct InventoryUpdateValues(int NewTotalCount, int AbsDiff, int ActualDiff);

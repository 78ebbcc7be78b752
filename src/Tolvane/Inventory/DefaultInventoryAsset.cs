using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Items;

namespace Tolvane.Inventory;

/// <summary>What a new player starts with.</summary>
public sealed class DefaultInventoryAsset : VelkoAsset
{
    /// <summary>The settings of the economy stand in one file; others read their part of it.</summary>
    public const string Key = "settings/economy.json";

    public List<DefaultInventory> DefaultInventories { get; init; } = [];
}

/// <param name="InventoryType">Text of the item kind.</param>
/// <param name="Amount">A raised amount is topped up for everybody.</param>
public sealed record DefaultInventory([property: CustomEnumProperty(typeof(InventoryItemEnum))] string InventoryType, int Amount);

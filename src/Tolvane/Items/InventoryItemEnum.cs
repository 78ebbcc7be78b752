using Tolvane.Common;

namespace Tolvane.Items;

/// <summary>
/// A kind of thing that the player owns and counts. Files, servers and configuration name it by its text, and find only
/// kinds that have been made: make all of them before the inventory loads.
/// </summary>
public class InventoryItemEnum(int key, string value) : CustomEnum<InventoryItemEnum>(key, value)
{
    public static string GetSpriteNameFromInventory(InventoryItemEnum item) => $"inventory_{item.Value}";
}

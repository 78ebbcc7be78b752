using Tolvane.Common;

namespace Tolvane.Items;

/// <summary>
/// A kind of thing that the player owns and counts. Files, servers and configuration name it by its text, and find only
/// kinds that have been made: make all of them before the inventory loads.
/// </summary>
public class InventoryItemEnum : CustomEnum
{
    private static readonly Dictionary<string, InventoryItemEnum> Items = [];

    public InventoryItemEnum(int key, string value)
        : base(key, value) =>
        Items.Add(value, this);

    /// <summary>Every kind by its text, in the order in which they were made.</summary>
    public static IReadOnlyDictionary<string, InventoryItemEnum> All => Items;

    /// <exception cref="KeyNotFoundException">No kind has that text.</exception>
    public static InventoryItemEnum GetEnumValue(string value) => Items[value];

    /// <summary>For texts from outside; null for one that nobody knows.</summary>
    public static InventoryItemEnum? GetEnumValueNullable(string? value) =>
        value == null ? null : Items.GetValueOrDefault(value);

    public static string GetSpriteNameFromInventory(InventoryItemEnum item) => $"inventory_{item.Value}";
}

using Tolvane.Common;

namespace Tolvane.Items;

/// <summary>An item kind by its text, as the key of authored tables. It equals the kind and the plain text too.</summary>
public sealed class SerializableInventoryItemEnum(string item)
{
    public SerializableInventoryItemEnum(InventoryItemEnum item)
        : this(item.Value)
    {
    }

    [CustomEnumProperty(typeof(InventoryItemEnum))]
    public string Item { get; } = item;

    public override bool Equals(object? obj) => obj switch
    {
        SerializableInventoryItemEnum other => other.Item == Item,
        InventoryItemEnum kind => kind.Value == Item,
        string text => text == Item,
        _ => false,
    };

    public override int GetHashCode() => Item.GetHashCode(StringComparison.Ordinal);

    public override string ToString() => Item;
}

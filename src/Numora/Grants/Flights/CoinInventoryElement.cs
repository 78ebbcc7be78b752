using Numora.Economy;
using Tolvane.Items;

namespace Numora.Grants.Flights;

internal sealed class CoinInventoryElement : CountingElement
{
    public override InventoryItemEnum InventoryKey => NumoraInventory.Coins;
}

/// <summary>Helpers, tickets and the like.</summary>
/// <param name="item">What it counts.</param>
internal sealed class ItemInventoryElement(InventoryItemEnum item) : CountingElement
{
    public override InventoryItemEnum InventoryKey => item;
}

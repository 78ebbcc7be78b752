using Newtonsoft.Json;
using Tolvane.Items;

namespace Tolvane.Economy.Purchasing;

/// <summary>Something that is sold for money, and what it gives.</summary>
/// <param name="Id">The store's name of it; ends in the price, as in "x.y.4_99".</param>
/// <param name="Source">Where its items come from, for telemetry; by default the store.</param>
public sealed record IapProduct(
    [property: JsonProperty(Required = Required.Always)] string Id,
    ProductKind Kind,
    IReadOnlyList<InventoryGrantItem> Grants,
    string? Source = null);

public enum ProductKind
{
    /// <summary>Can be bought again and again.</summary>
    Consumable = 0,

    /// <summary>Bought once; a new installation gets it back.</summary>
    NonConsumable = 1,
}

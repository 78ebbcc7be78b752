using Tolvane.Assets;
using Tolvane.Common;

namespace Tolvane.Items;

/// <summary>Names one item kind, where an asset is wanted in its place.</summary>
public sealed class CustomEnumAsset : VelkoAsset
{
    [CustomEnumProperty(typeof(InventoryItemEnum))]
    public string CustomEnum { get; init; } = "";
}

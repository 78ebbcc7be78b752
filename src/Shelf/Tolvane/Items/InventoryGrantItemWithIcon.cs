using Engine.Drawing;

namespace Tolvane.Items;

/// <summary>Shown with a picture of its own.</summary>
public sealed record InventoryGrantItemWithIcon(int Amount, string Kind, Sprite Icon) : InventoryGrantItem(Amount, Kind);

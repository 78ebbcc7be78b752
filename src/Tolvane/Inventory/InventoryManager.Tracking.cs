/*
 * Reports item counts to telemetry; Change calls TrackCash once the new total is stored, so the
 * full inventory text already includes it.
 */
using Tolvane.Contracts;
using Tolvane.Items;
using Tolvane.Tracking;

namespace Tolvane.Inventory;

public sealed partial class InventoryManager
{
    /// <summary>Everything the player ever had: the names, a blank, the counts in the same order.</summary>
    public string GetAllInventoryString() => $"{string.Join('_', Items.Keys)} {string.Join('_', Items.Values)}";

    private void TrackCash(InventoryItemEnum item, int total, int count, string source, string trackP) =>
        Track.AddTracking("cash", trackP, source, item.Value, total.ToString(), count.ToString(), GetAllInventoryString());

    private void TrackInventory()
    {
        // Sorted by key because only its position tells whose count it is; an item never stored
        // gives 0.
        var counts = Needed<GameCallbacksHandler>().GetInventoryItems().OrderBy(item => item.Key).Select(GetCountForItem);
        Track.AddTracking("dialog", o: "inventory", f: string.Join('_', counts));
    }
}

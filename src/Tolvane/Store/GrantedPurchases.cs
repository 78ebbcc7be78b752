/*
 * Takes the unseen purchases from the store, reports each one to telemetry and opens a single
 * popup with what all of them granted. When nothing is unseen, Show does neither and answers
 * false.
 */
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Economy.Purchasing;
using Tolvane.Grants;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Tracking;

namespace Tolvane.Store;

/// <summary>Shows the player what purchases have given him.</summary>
public static class GrantedPurchases
{
    /// <summary>Answers whether there was anything to show.</summary>
    public static bool Show()
    {
        var store = DependencyProvider.Get<StoreManager>();
        if (store.TakeUnseen() is not { Count: > 0 } purchases)
            return false;

        foreach (var purchase in purchases)
            Report(purchase);
        // Grouped by item over all purchases, so that 100 and 50 of the same item appear as one
        // entry of 150.
        var items = purchases.SelectMany(purchase => store.GetGrants(purchase.Id)).GroupBy(item => item.Item);
        // The popup carries the id of the first purchase only, even when it shows several; the
        // check above ensures that there is one.
        GrantPopups.Open(new GenericGrantPopupData(items.Select(Add), 0) { TrackG = purchases[0].Id });
        return true;
    }

    private static InventoryGrantItem Add(IGrouping<string, InventoryGrantItem> items) => new(items.Sum(item => item.Quantity), items.Key);

    private static void Report(StoreProduct purchase)
    {
        var game = DependencyProvider.Get<GameCallbacksHandler>();
        Track.AddTracking(
            TrackingConstants.TRACK_DIALOG, game.GetPhylumTrackingForWorld(), game.GetClassTrackingForLevel(),
            "purchase_success", TrackingConstants.TRACK_VIEW, purchase.Id,
            DependencyProvider.Get<InventoryManager>().GetAllInventoryString());
        Track.AddTracking(TrackingConstants.TRACK_STORE, TrackingConstants.TRACK_CASH, "grant", purchase.TransactionId, purchase.Id);
    }
}

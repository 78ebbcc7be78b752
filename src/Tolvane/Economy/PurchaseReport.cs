using System.Globalization;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Economy.Purchasing;
using Tolvane.Telemetry;
using Tolvane.Tracking;

namespace Tolvane.Economy;

/// <summary>Tells telemetry and those who brought the player what a purchase was worth. It never keeps the goods from the player.</summary>
internal sealed class PurchaseReport(StoreFileHandler fileHandler, CurrencyConverter converter)
{
    public void Tell(StoreProduct product, bool isRestored) => Guard.Run(() =>
    {
        var dollars = converter.ToDollars(product.Currency, product.Price);
        if (!isRestored)
        {
            fileHandler.Change(data => data.TotalIapRevenue += dollars);
            InAppEventsManager.SendGrowthEvents();
        }

        var price = Math.Round(dollars, 2).ToString("F2", CultureInfo.InvariantCulture);
        var purchased = new PurchasedProduct(product.Id, product.TransactionId, product.Price, product.Currency);
        InAppEventsManager.SendPurchaseEvent(purchased, isRestored, price).FireAndForgetSafeAsync(Dudodu.Instance);
        Add("success", price, product.TransactionId, product.Id);
    });

    public static void TellFailure(StoreProduct product, PurchaseFailureReason reason, string message) =>
        Add("fail", message, reason.ToString(), product.Id);

    private static void Add(string o, string f, string g, string s) => Track.AddTracking("store", "cash", "purchase", o, f, g, s);
}

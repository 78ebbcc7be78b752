using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Economy;

/// <summary>One purchase of the past.</summary>
/// <param name="Ts">Unix seconds.</param>
internal sealed record PurchaseHistoryObject(long Ts, string ProductId, string TransactionId);

/// <summary>What the player has paid for, as "store.dat" holds it.</summary>
internal sealed class StoreDataObject : DataObject
{
    /// <summary>The player has paid at least once.</summary>
    [JsonProperty("payer")] public bool Payer { get; set; }

    /// <summary>The oldest first.</summary>
    [JsonProperty("ph")] public List<PurchaseHistoryObject> PurchaseHistory { get; set; } = [];

    /// <summary>Unix seconds at which the last download of the currency table began.</summary>
    [JsonProperty("ccldt")] public long CurrencyConverterLastDownloadTimestamp { get; set; }

    /// <summary>US dollars.</summary>
    [JsonProperty("tir")] public double TotalIapRevenue { get; set; }
}

internal sealed class StoreFileHandler() : FileHandler<StoreDataObject>("store.dat")
{
    public void StorePurchaseHistoryObject(PurchaseHistoryObject purchase) => Change(data =>
    {
        data.Payer = true;
        data.PurchaseHistory.Add(purchase);
    });

    public bool HasPurchasedBefore(string productId) => DataModifier.PurchaseHistory.Exists(purchase => purchase.ProductId == productId);

    public bool HasPurchasedBeforeWithTransactionId(string transactionId) =>
        DataModifier.PurchaseHistory.Exists(purchase => purchase.TransactionId == transactionId);
}

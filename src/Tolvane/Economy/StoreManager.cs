using Engine.Timing;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Downloads;
using Tolvane.Economy.Purchasing;
using Tolvane.Inventory;
using Tolvane.Items;

namespace Tolvane.Economy;

/// <summary>
/// Sells. A purchase is given to the player here and nowhere else, once for each transaction, and confirmed to the
/// purchasing service only when it is saved: whenever the game ends, the next start finds it there, or gives it.
/// Those who offer a product only show what came of it.
/// </summary>
public sealed class StoreManager : BaseManager, IPurchaseHistory
{
    private readonly StoreFileHandler _fileHandler = new();

    /// <summary>By product.</summary>
    private readonly Dictionary<string, TaskCompletionSource<bool>> _orders = [];

    private readonly List<StoreProduct> _unseen = [];
    private PurchaseReport _report = null!;

    public override List<Type> Dependencies { get; } =
    [
        typeof(IapManager), typeof(SignalBus), typeof(CommonDataHandler), typeof(DownloadManager), typeof(InventoryManager),
    ];

    /// <summary>What can be bought, with its price.</summary>
    public IReadOnlyDictionary<string, StoreProduct> InitializedProducts => HasFailed ? [] : Purchases.InitializedProducts;

    private IapManager Purchases => Needed<IapManager>();

    public override async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        var converter = new CurrencyConverter(_fileHandler, Needed<DownloadManager>());
        _report = new PurchaseReport(_fileHandler, converter);
        converter.Refresh();

        // What the player pays for would be gone with the next start, and the purchase with it.
        if (Needed<InventoryManager>().HasFailed)
            throw new InvalidOperationException("Without an inventory nothing is sold.");
        RegisterSignals();
    }

    /// <summary>Whether the player has ever paid.</summary>
    public bool IsPayer() => _fileHandler.DataModifier.Payer;

    public double GetTotalIapRevenue() => _fileHandler.DataModifier.TotalIapRevenue;

    public bool HasPurchasedProductId(string productId) => _fileHandler.HasPurchasedBefore(productId);

    public bool HasPurchasedProductWithTransactionId(string transactionId) =>
        _fileHandler.HasPurchasedBeforeWithTransactionId(transactionId);

    /// <summary>What the product gives.</summary>
    public IReadOnlyList<InventoryGrantItem> GetGrants(string productId) => Purchases.FindProduct(productId)?.Grants ?? [];

    /// <summary>Ends with the player's answer, or that of the bank: whether the product is bought, and given already.</summary>
    public Task<bool> BuyProductID(string platformProductId)
    {
        if (_orders.TryGetValue(platformProductId, out var running))
            return running.Task;

        var order = _orders[platformProductId] = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
        if (HasFailed || !Purchases.BuyProductID(platformProductId))
            EndOrder(platformProductId, isBought: false);
        return order.Task;
    }

    /// <summary>What was given and never shown to the player, who shall see it now.</summary>
    public IReadOnlyList<StoreProduct> TakeUnseen()
    {
        var unseen = _unseen.ToList();
        _unseen.Clear();
        return unseen;
    }

    public override void Dispose()
    {
        DeRegisterSignals();
        _fileHandler.Dispose();
    }

    private void RegisterSignals()
    {
        Purchases.OnGrantSuccessfullyPurchasedProductId += OnPurchaseSuccess;
        Purchases.OnFailPurchasedProductId += OnPurchaseFailed;
        Purchases.OnDeferredProductId += OnPurchaseDeferred;
        Purchases.ReportEarlyPurchases();
    }

    private void DeRegisterSignals()
    {
        Purchases.OnGrantSuccessfullyPurchasedProductId -= OnPurchaseSuccess;
        Purchases.OnFailPurchasedProductId -= OnPurchaseFailed;
        Purchases.OnDeferredProductId -= OnPurchaseDeferred;
    }

    private void OnPurchaseSuccess(StoreProduct product, bool isRestored)
    {
        // The service reports a purchase again where the game ended before it could confirm it.
        if (!HasPurchasedProductWithTransactionId(product.TransactionId))
        {
            Give(product);
            _report.Tell(product, isRestored);
        }

        SaveAndConfirm(product).FireAndForgetSafeAsync(Dudodu.Instance);
        EndOrder(product.Id, isBought: true);
    }

    private void Give(StoreProduct product)
    {
        var sold = Purchases.FindProduct(product.Id) ?? throw new KeyNotFoundException($"Nobody knows what {product.Id} gives.");
        _fileHandler.StorePurchaseHistoryObject(new(CommonUtil.GetCurrentTimestamp(), product.Id, product.TransactionId));
        foreach (var item in sold.Grants)
            Guard.Run(() => Needed<InventoryManager>().AddToInventory(
                InventoryItemEnum.GetEnumValue(item.Item), item.Quantity, sold.Source ?? $"store_{product.Id}", sold.Source == null ? "purchase" : "earn"));
        _unseen.Add(product);
    }

    private async Task SaveAndConfirm(StoreProduct product)
    {
        // Others change their records because of the same purchase, and one save takes all of them.
        await Delay.Frame();
        await Needed<CommonDataHandler>().SaveAllFileData();
        if (!_fileHandler.DataModifier.DirtyBit)
            Purchases.Confirm(product);
    }

    private void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason, string message)
    {
        PurchaseReport.TellFailure(product, reason, message);
        EndOrder(product.Id, isBought: false);
    }

    private void OnPurchaseDeferred(StoreProduct product) => EndOrder(product.Id, isBought: false);

    private void EndOrder(string productId, bool isBought)
    {
        if (_orders.Remove(productId, out var order))
            order.SetResult(isBought);
    }
}

/*
 * Runs purchases without money: Initialize opens the ledger and reports the priced catalogue,
 * InitiatePurchase asks the player, and the result goes to the listener. A sale is entered in the
 * ledger before the listener hears of it, and stays unconfirmed until ConfirmPendingPurchase.
 * Orders left unconfirmed are delivered again at the next start. Selling and confirming need the
 * ledger, so they must wait for OnInitialized.
 */
using System.Globalization;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Economy.Purchasing;
using Tolvane.Network;

namespace Tolvane.House;

/// <summary>
/// Stands in for a shop that takes money: the whole way of a purchase, and nothing to pay. Closed by the setting
/// <see cref="ServiceSettings.PracticeShop"/>; nothing has a price then.
/// </summary>
public sealed class HouseShop : IPurchasingService
{
    private const string Currency = "USD";
    private const string Closed = "off";

    private IReadOnlyList<IapProduct> _catalogue = [];
    private IPurchaseListener? _listener;
    private ShopLedger _ledger = null!;
    /// <summary>
    /// True while a question is open; a second purchase is refused meanwhile.
    /// </summary>
    private bool _isAsking;

    /// <summary>Asks the player; a test answers in his place.</summary>
    public Func<StoreProduct, Task<ShopAnswer>> Ask { get; init; } = OrderSheet.Ask;

    private static CommonDataHandler Saving => DependencyProvider.Get<CommonDataHandler>();

    public void Initialize(IPurchaseListener listener, IReadOnlyList<IapProduct> catalogue)
    {
        (_listener, _catalogue) = (listener, ServiceSettings.Current.PracticeShop == Closed ? [] : catalogue);
        // The listener is called a frame later at the earliest, not from within this call.
        Open(listener).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public void InitiatePurchase(string productId) => Sell(productId).FireAndForgetSafeAsync(Dudodu.Instance);

    public void ConfirmPendingPurchase(string transactionId)
    {
        // Unknown and already confirmed orders are left alone, so confirming twice does no harm.
        // Only a consumable from the catalogue is marked as forgotten.
        if (_ledger.Find(transactionId) is { State: not OrderState.Confirmed } order)
            _ledger.Change(order, OrderState.Confirmed, isForgotten: Find(order.ProductId)?.Kind == ProductKind.Consumable);
    }

    /// <summary>
    /// Lets the listener tell an order to be paid later from a paid one, as both arrive through
    /// ProcessPurchase.
    /// </summary>
    public bool IsPurchasedProductDeferred(string transactionId) => _ledger.Find(transactionId)?.State == OrderState.Open;

    private static StoreProduct Price(IapProduct product)
    {
        var price = CommonUtil.GetPriceInUSDFromPackageId(product.Id);
        // The invariant culture keeps the point on every computer: 4.5 becomes "$4.50", never
        // "$4,50".
        return new StoreProduct(product.Id, string.Create(CultureInfo.InvariantCulture, $"${price:F2}"), price, Currency);
    }

    private IapProduct? Find(string productId) => _catalogue.FirstOrDefault(product => product.Id == productId);

    private async Task Open(IPurchaseListener listener)
    {
        await Delay.Frame();
        try
        {
            _ledger = await Saving.ReadWhenFree(() => Task.FromResult(new ShopLedger()));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            listener.OnInitializeFailed(nameof(PurchaseFailureReason.PurchasingUnavailable), exception.Message);
            return;
        }

        listener.OnInitialized([.. _catalogue.Select(Price)]);
        foreach (var order in _ledger.Unconfirmed)
        {
            // Who wanted to pay later has done so meanwhile.
            if (order.State == OrderState.Open)
                _ledger.Change(order, OrderState.Paid);
            // An order whose product is not in the catalogue, as when the shop is closed, is not
            // delivered but stays in the ledger.
            if (Find(order.ProductId) is { } product)
                listener.ProcessPurchase(Price(product) with { TransactionId = order.TransactionId });
        }
    }

    private async Task Sell(string productId)
    {
        var product = Find(productId)!;
        // The order of the tests matters: an open order counts as pending, and only the other
        // owned ones are duplicates, refused with their transaction id.
        if (_isAsking)
            Refuse(product, PurchaseFailureReason.ExistingPurchasePending);
        else if (_ledger.FindOwned(product) is { State: OrderState.Open })
            Refuse(product, PurchaseFailureReason.ExistingPurchasePending);
        else if (_ledger.FindOwned(product) is { } owned)
            Refuse(product, PurchaseFailureReason.DuplicateTransaction, owned.TransactionId);
        else
            Conclude(product, await AskOnce(Price(product)));
    }

    private async Task<ShopAnswer> AskOnce(StoreProduct product)
    {
        try
        {
            _isAsking = true;
            return await Ask(product);
        }
        finally
        {
            // Cleared even when asking fails, or each later purchase would be refused as pending.
            _isAsking = false;
        }
    }

    private void Conclude(IapProduct product, ShopAnswer answer)
    {
        // Buy gives a paid order; what is left after Cancel and Declined gives an open one, turned
        // into Paid at the next start.
        if (answer == ShopAnswer.Cancel)
            Refuse(product, PurchaseFailureReason.UserCancelled);
        else if (answer == ShopAnswer.Declined)
            Refuse(product, PurchaseFailureReason.PaymentDeclined);
        else
            Deliver(product, answer == ShopAnswer.Buy ? OrderState.Paid : OrderState.Open);
    }

    private void Deliver(IapProduct product, OrderState state)
    {
        Order order;
        try
        {
            // Entered first, so that the listener gets a transaction id it can confirm. If writing
            // fails, the purchase is refused and nothing is delivered.
            order = _ledger.Add(product.Id, state);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Refuse(product, PurchaseFailureReason.PurchasingUnavailable, message: exception.Message);
            Saving.TellFailure();
            return;
        }

        _listener!.ProcessPurchase(Price(product) with { TransactionId = order.TransactionId });
    }

    private void Refuse(IapProduct product, PurchaseFailureReason reason, string transactionId = "", string message = "") =>
        _listener!.OnPurchaseFailed(Price(product) with { TransactionId = transactionId }, reason, message);
}

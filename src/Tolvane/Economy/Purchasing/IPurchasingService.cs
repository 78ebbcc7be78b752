namespace Tolvane.Economy.Purchasing;

/// <summary>Whoever takes the player's money. A bought product is reported, also after later starts, until it is confirmed.</summary>
public interface IPurchasingService
{
    /// <summary>Answers later, to the listener; so do all others.</summary>
    void Initialize(IPurchaseListener listener, IReadOnlyList<IapProduct> catalogue);

    void InitiatePurchase(string productId);

    /// <summary>What was bought is in the player's hands for good.</summary>
    void ConfirmPendingPurchase(string transactionId);

    /// <summary>The player has still to pay.</summary>
    bool IsPurchasedProductDeferred(string transactionId);
}

/// <summary>Called on the main thread.</summary>
public interface IPurchaseListener
{
    void OnInitialized(IReadOnlyList<StoreProduct> products);

    void OnInitializeFailed(string reason, string message);

    void ProcessPurchase(StoreProduct product);

    /// <param name="product">With the transaction of the earlier purchase where that is the reason.</param>
    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason, string message);
}

public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    UserCancelled = 3,
    PaymentDeclined = 4,

    /// <summary>The player owns it already.</summary>
    DuplicateTransaction = 5,
}

using Engine.Timing;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Economy.Purchasing;
using Tolvane.Inventory;
using Tolvane.Services;

namespace Tolvane.Economy;

/// <summary>
/// Talks to the purchasing service. What the service reports is passed on to the store, and stays open there until the
/// store has saved it; reports that come before the store listens are kept for it.
/// </summary>
public sealed class IapManager(IPurchasingService service) : BaseManager, IPurchaseListener
{
    private const int SecondsBetweenStarts = 2;
    private const int LongestWait = 30;

    private readonly List<StoreProduct> _early = [];
    private readonly Dictionary<string, StoreProduct> _products = [];
    private IReadOnlyList<IapProduct> _catalogue = [];
    private bool _isInitialized;
    private int _retryCount;

    /// <summary>To be given to the player; the flag says that an earlier purchase has come back.</summary>
    public event Action<StoreProduct, bool>? OnGrantSuccessfullyPurchasedProductId;

    public event Action<StoreProduct, PurchaseFailureReason, string>? OnFailPurchasedProductId;

    /// <summary>Ordered, but still to be paid.</summary>
    public event Action<StoreProduct>? OnDeferredProductId;

    public override List<Type> Dependencies { get; } =
    [
        typeof(AssetProvider), typeof(NoAdsManager), typeof(SignalBus), typeof(OrrinServicesWrapper),
    ];

    /// <summary>What can be bought, with its price.</summary>
    public Dictionary<string, StoreProduct> InitializedProducts => HasFailed ? [] : _products;

    public override async Task Initialize()
    {
        if (IsInitialized())
            return;

        if (Needed<NoAdsManager>().HasFailed)
            throw new InvalidOperationException("Who bought a game without ads would not get it: nothing is sold.");

        var settings = await Needed<AssetProvider>().LoadAssetAsync<IapSettingsAsset>(DefaultInventoryAsset.Key);
        if (settings is not { InitializeDuringAppInit: true })
            return;

        _catalogue = [.. settings.Products.Select(product => product with { Id = product.Id.Trim() })];
        service.Initialize(this, _catalogue);
    }

    public bool IsInitialized() => _isInitialized;

    /// <summary>Null for what is sold no more.</summary>
    public IapProduct? FindProduct(string productId) => _catalogue.FirstOrDefault(product => product.Id == productId);

    /// <summary>Answers whether the purchase has begun; its outcome is told by the events.</summary>
    public bool BuyProductID(string productId)
    {
        if (!IsInitialized())
        {
            Dudodu.Log("BuyProductID : Not initialized.");
            return false;
        }

        if (InitializedProducts.GetValueOrDefault(productId) is not { IsAvailable: true })
        {
            Dudodu.Log("BuyProductID : Product not found : " + productId);
            return false;
        }

        Dudodu.Log("BuyProductID : Purchasing product asynchronously : " + productId);
        service.InitiatePurchase(productId);
        return true;
    }

    /// <summary>Hands over what was reported before anybody could take it.</summary>
    public void ReportEarlyPurchases()
    {
        var early = _early.ToList();
        _early.Clear();
        early.ForEach(ProcessPurchase);
    }

    /// <summary>The purchase and what it gave are on the disk.</summary>
    public void Confirm(StoreProduct product)
    {
        service.ConfirmPendingPurchase(product.TransactionId);
        Dudodu.Log("IAP : purchase success " + product.Id);
    }

    public void OnInitialized(IReadOnlyList<StoreProduct> products)
    {
        foreach (var product in products)
            _products[product.Id] = product;
        _isInitialized = true;
    }

    public void OnInitializeFailed(string reason, string message)
    {
        Dudodu.Log($"OnInitializeFailed InitializationFailureReason : {reason}\n{message}");
        TryInitializeWithDelay().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public void ProcessPurchase(StoreProduct product)
    {
        if (service.IsPurchasedProductDeferred(product.TransactionId))
            OnDeferredProductId?.Invoke(product);
        else if (OnGrantSuccessfullyPurchasedProductId == null)
            _early.Add(product);
        else
            Grant(product, isRestored: false);
    }

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason, string message)
    {
        OnFailPurchasedProductId?.Invoke(product, reason, message);
        if (reason == PurchaseFailureReason.DuplicateTransaction && IsNoAds(product))
            Grant(product, isRestored: true);
        if (reason != PurchaseFailureReason.UserCancelled)
            Dudodu.LogException($"IAP : purchase failed {product.Id} {reason}\n{message}");
    }

    private bool IsNoAds(StoreProduct product) => Needed<NoAdsManager>().GetAllNoAdsPackageId().Contains(product.Id);

    /// <summary>Whoever has paid for a game without ads gets it, whatever else fails.</summary>
    private void Grant(StoreProduct product, bool isRestored)
    {
        Guard.Run(() => OnGrantSuccessfullyPurchasedProductId?.Invoke(product, isRestored));
        if (IsNoAds(product))
            Needed<SignalBus>().Fire(new OnAdsFreePurchased(product.Id, isRestored));
    }

    private async Task TryInitializeWithDelay()
    {
        _retryCount++;
        await Delay.Real(Math.Min(SecondsBetweenStarts * _retryCount, LongestWait));
        await Initialize();
    }
}

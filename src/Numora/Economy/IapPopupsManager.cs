using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Economy;

namespace Numora.Economy;

/// <summary>The two packs that are sold once each, the second after the first.</summary>
internal sealed class IapPopupsManager : BaseManager
{
    public const string SPECIAL_PACK_PRODUCT_ID = "qiv_android.28.def.specialpack.4_99";
    public const string PREMIUM_PACK_PRODUCT_ID = "qiv_android.28.def.premiumpack.9_99";

    private readonly IapPopupsFileManager _fileHandler = new();
    private readonly StoreManager _storeManager = DependencyProvider.Get<StoreManager>();

    public override Task Initialize() => _fileHandler.AsyncLoadDataAndRegisterHandler();

    public bool IsSpecialOfferPurchased() => IsPurchased(SPECIAL_PACK_PRODUCT_ID);

    public bool HasPurchasedAllProducts() => IsSpecialOfferPurchased() && IsPurchased(PREMIUM_PACK_PRODUCT_ID);

    /// <summary>The pack that is on offer now.</summary>
    public string GetProductIdToUse() => IsSpecialOfferPurchased() ? PREMIUM_PACK_PRODUCT_ID : SPECIAL_PACK_PRODUCT_ID;

    /// <summary>False while the shop is closed.</summary>
    public bool IsForSale() => _storeManager.InitializedProducts.ContainsKey(GetProductIdToUse());

    /// <summary>Unix seconds at which an offer was last seen.</summary>
    public long GetLastSeenTimeStamp() => _fileHandler.DataModifier.LastSeenTimeStamp;

    public void SetSeenNow() => _fileHandler.Change(data => data.LastSeenTimeStamp = CommonUtil.GetCurrentTimestamp());

    public override void Dispose() => _fileHandler.Dispose();

    private bool IsPurchased(string product) => _storeManager.HasPurchasedProductId(product);
}

internal sealed class IapPopupsDataObject : DataObject
{
    /// <summary>Unix seconds.</summary>
    [JsonProperty("lsts")] public long LastSeenTimeStamp { get; set; }
}

internal sealed class IapPopupsFileManager() : FileHandler<IapPopupsDataObject>("iapPopups.dat");

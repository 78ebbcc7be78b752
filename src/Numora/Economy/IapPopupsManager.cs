using Tolvane.Core;

namespace Numora.Economy;

/// <summary>Offers that open by themselves. None for now: everything counts as bought.</summary>
internal sealed class IapPopupsManager : BaseManager, IFeatureToCome
{
    public bool IsSpecialOfferPurchased() => true;

    /// <summary>There is nothing left to offer.</summary>
    public bool HasPurchasedAllProducts() => true;

    /// <summary>Unix seconds at which an offer was last seen.</summary>
    public long GetLastSeenTimeStamp() => 0;
}

using Engine.Scene;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Economy;

namespace Tolvane.Store;

/// <summary>A row with a price.</summary>
public class StoreOfferCardBehaviour : StoreConfigBehaviour
{
    /// <summary>Shows this row.</summary>
    public StoreScreen? Store { get; set; }

    /// <summary>Told while the player is asked, and again when he has answered.</summary>
    public Action<bool>? Buying { get; set; }

    public void OnPurchaseClicked() => Buy().FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>
    /// The purchase may have ended the offer, and this row with it. Without the store, what was bought is shown over the next
    /// home screen.
    /// </summary>
    private async Task Buy()
    {
        TrackClick();
        Buying?.Invoke(true);
        await DependencyProvider.Get<StoreManager>().BuyProductID(PlatformProductId);
        if (this.Alive())
            Buying?.Invoke(false);
        if (Store.Alive() && GrantedPurchases.Show())
            Store.Refresh();
    }
}

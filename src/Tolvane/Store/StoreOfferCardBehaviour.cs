using Engine.Scene;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Economy;

namespace Tolvane.Store;

/// <summary>A row with a price.</summary>
public class StoreOfferCardBehaviour : StoreConfigBehaviour
{
    /// <summary>Told while the player is asked, and again when he has answered.</summary>
    public Action<bool>? Buying { get; set; }

    /// <summary>What the store offers may have changed.</summary>
    public event Action? Bought;

    public void OnPurchaseClicked() => Buy().FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>Without this row, what was bought is shown over the next home screen.</summary>
    private async Task Buy()
    {
        TrackClick();
        Buying?.Invoke(true);
        await DependencyProvider.Get<StoreManager>().BuyProductID(PlatformProductId);
        if (!this.Alive())
            return;

        Buying?.Invoke(false);
        if (GrantedPurchases.Show())
            Bought?.Invoke();
    }
}

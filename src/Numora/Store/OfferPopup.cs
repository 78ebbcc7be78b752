using Engine.Scene;
using Engine.Timing;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Screens;
using Tolvane.Store;
using Tolvane.Tracking;

namespace Numora.Store;

/// <summary>Offers one product. What was bought is given by the store; the popup makes way for showing it.</summary>
internal abstract class OfferPopup : QuorrelPopup
{
    private const float SecondsWithoutPrice = 0.2f;

    /// <summary>Writes the product on the card; fails where it has no price.</summary>
    public Action<string> Fill { get; set; } = null!;

    /// <summary>Told while the player is asked, and again when he has answered.</summary>
    public Action<bool> Buying { get; set; } = null!;

    /// <summary>What this popup sells, from its opening on.</summary>
    protected string ProductId { get; private set; } = "";

    public override void Initialize(ZumScreenData? data)
    {
        ProductId = ChooseProduct();
        if (DependencyProvider.Get<StoreManager>().InitializedProducts.ContainsKey(ProductId))
            Fill(ProductId);
        else
            CloseSoon().FireAndForgetSafeAsync(Dudodu.Instance);
        Report(TrackingConstants.TRACK_VIEW);
    }

    public void Buy() => BuyAndShow().FireAndForgetSafeAsync(Dudodu.Instance);

    public override void DoBeforeClose()
    {
        Report(TrackingConstants.TRACK_CLOSE);
        base.DoBeforeClose();
    }

    protected abstract string ChooseProduct();

    protected abstract void Report(string step);

    private async Task BuyAndShow()
    {
        Report(TrackingConstants.TRACK_BUY);
        Buying(true);
        await DependencyProvider.Get<StoreManager>().BuyProductID(ProductId);
        if (!this.Alive())
            return;

        Buying(false);
        if (GrantedPurchases.Show())
            Close();
    }

    private async Task CloseSoon()
    {
        await Delay.Real(SecondsWithoutPrice);
        if (this.Alive())
            Close();
    }
}

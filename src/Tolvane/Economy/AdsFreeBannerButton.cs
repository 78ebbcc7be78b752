using Engine.Scene;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Economy;

/// <summary>"Remove ads" at the banner.</summary>
public sealed class AdsFreeBannerButton : Component
{
    public void OnButtonPressed()
    {
        DependencyProvider.Get<SignalBus>().Fire(new OnAdsFreeButtonClicked());
        if (DependencyProvider.Get<NoAdsManager>().GetDefaultNoAdsPackageId() is { Length: > 0 } product)
            DependencyProvider.Get<IapManager>().BuyProductID(product);
    }

    protected override void OnCreated() => DependencyProvider.TryGetInstance<NoAdsManager>()?.ShowOrHideBannerButton();
}

using Engine.Scene;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;

namespace Tolvane.Economy;

/// <summary>"Remove ads" at the banner.</summary>
public sealed class AdsFreeBannerButton : Component
{
    /// <summary>Shows the player what came with it.</summary>
    public Action? Bought { get; init; }

    public void OnButtonPressed()
    {
        DependencyProvider.Get<SignalBus>().Fire(new OnAdsFreeButtonClicked());
        if (DependencyProvider.Get<NoAdsManager>().GetDefaultNoAdsPackageId() is { Length: > 0 } product)
            Buy(product).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    protected override void OnCreated() => DependencyProvider.TryGetInstance<NoAdsManager>()?.ShowOrHideBannerButton();

    private async Task Buy(string product)
    {
        if (await DependencyProvider.Get<StoreManager>().BuyProductID(product))
            Bought?.Invoke();
    }
}

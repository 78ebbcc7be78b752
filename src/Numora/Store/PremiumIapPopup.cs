namespace Numora.Store;

/// <summary>Offers the larger pack to those who have the first.</summary>
internal sealed class PremiumIapPopup : BaseIapPopup
{
    protected override string TrackSource => "premium_pack";

    protected override string ChooseProduct() => Products.PremiumPack;
}

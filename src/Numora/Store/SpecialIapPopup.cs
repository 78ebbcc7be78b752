/*
 * Sets BaseIapPopup up to offer Products.SpecialPack, tracked under its own source.
 */
namespace Numora.Store;

/// <summary>Offers the first pack.</summary>
internal sealed class SpecialIapPopup : BaseIapPopup
{
    protected override string TrackSource => "special_pack";

    protected override string ChooseProduct() => Products.SpecialPack;
}

/*
 * Builds the row of an ad-free product, with its gift in words, the discount on a tag and a button
 * that sells it. Text and picture lie in the node from StoreCards.FillLong, which stays in the
 * card's middle when the height changes.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Store;

namespace Numora.Store.Rows;

internal static class NoAdsRow
{
    private const float Middle = 84;

    public static ITemplate Template(string product) => new Template<StoreOfferCardBehaviour>(() =>
    {
        var card = StoreCards.MakeLong(product, 180);
        var content = StoreCards.FillLong(card, Middle, "hammock", 200);
        Texts.FromLeft(content, "Go ad-free and grab", Lettering.Text(40, Theme.Style.Colour.InkSoft), StoreCards.TextLeft, 55, 480);
        Texts.FromLeft(content, NoAdsGift.Of(product).Text, Lettering.Label(44), StoreCards.TextLeft, 109, 480);
        var tag = Offers.Tag(card, "{0}% off", ButtonKind.Coral);
        // The cast drops any fraction, so the tag never promises more than NoAdsGift.Discount.
        tag.SetText("{0}% off", (int)NoAdsGift.Discount);
        WideShelf.KeepSize(tag.Node.Parent!, 1.08f);
        return StoreCards.Sell(card, product, StoreCards.AddButton(card, ButtonKind.Jade, "", Middle));
    });
}

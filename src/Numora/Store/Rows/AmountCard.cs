/*
 * Builds the cards for products that are shown by their first grant: coin packs three across,
 * helpers two across. Both templates go through Build, which makes the card, writes amount and
 * price, and hands the selling behaviour back through its out parameter for the template to
 * return. Coins then adds a tag with the gain over the smallest pack, where there is one.
 */
using Engine.Scene;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Common;
using Tolvane.Store;

namespace Numora.Store.Rows;

/// <summary>Cards with one thing each, side by side.</summary>
internal static class AmountCard
{
    private const float Height = 396;
    private const float NameHeight = 66;
    private const float ThreeAcross = 344;
    private const float TwoAcross = 528;

    public static ITemplate Coins(string product) => new Template<StoreOfferCardBehaviour>(() =>
    {
        // The picture follows the place in Products.Coins and not the amount: the first pack gets
        // coins-1, the sixth coins-6.
        var number = 1 + Products.Coins.ToList().IndexOf(product);
        var card = Build(product, ThreeAcross, $"coins-{number}", out var offer);
        // The smallest pack is compared with itself and comes to 0, so it gets no tag.
        if (GainOf(product) is > 0 and var gain)
        {
            var tag = Offers.Tag(card, "+{0}%", ButtonKind.Honey);
            tag.SetText("+{0}%", gain);
            WideShelf.KeepSize(tag.Node.Parent!, 1.08f);
        }

        return offer;
    });

    public static ITemplate Helpers(string product) => new Template<StoreOfferCardBehaviour>(() =>
    {
        Build(product, TwoAcross, null, out var offer);
        return offer;
    });

    private static Node Build(string product, float width, string? art, out StoreOfferCardBehaviour offer)
    {
        var face = ProductFace.Of(Products.GrantsOf(product)[0]);
        var card = StoreCards.MakeCard(product, width, Height);
        Surfaces.Art(card, art ?? face.Art, 0, 110, 168).Wide(0, 104, 160, 160);
        var name = Texts.Centred(card, "", Lettering.Label(48), 0, 0, 0);
        name.Node.Rect.TopStrip(218 - NameHeight / 2, NameHeight, 20).Wide((rect, _) => rect.TopStrip(208 - NameHeight / 2, NameHeight, 20));
        name.Write(face);
        var button = Buttons.Primary(card, "", 0, 304, 280, 100).Wide(0, 292);
        button.Label().FontSize = 50;
        offer = StoreCards.Sell(card, product, button);
        return card;
    }

    /// <summary>Per cent more coins for the money than in the smallest pack.</summary>
    private static int GainOf(string product) => (int)Math.Round(100 * CoinsForOne(product) / CoinsForOne(Products.Coins[0]) - 100);

    /// <summary>
    /// If the smallest pack gave 400 coins for 0.99 (about 404 a dollar) and another 1000 for 1.99
    /// (about 503), GainOf would come to 24.
    /// </summary>
    private static decimal CoinsForOne(string product) => Products.GrantsOf(product)[0].Quantity / CommonUtil.GetPriceInUSDFromPackageId(product);
}

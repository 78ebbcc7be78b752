/*
 * Lists the sections of the store from top to bottom, each a heading followed by its offers. Rows
 * that sell pair a template with the product it was built for. The first entry of Products.NoAds
 * is left out here. The daily deal's heading takes its seconds from DailyRotatingOfferCardConfig
 * and refreshes the store when they run out, so that the rotating offer is chosen anew.
 */
using Numora.Store.Rows;
using Tolvane.Store;

namespace Numora.Store;

internal static class StoreList
{
    public static StoreConfig Make(StorePopup store) => new(
    [
        Heading(StoreSection.SpecialOffer, "Special offer"),
        new OneTimeOfferCardConfig(Pack(Products.SpecialPack), Pack(Products.PremiumPack)),
        Heading(StoreSection.NoAds, "No ads"),
        new NoAdsStoreConfig([.. Products.NoAds.Skip(1).Select(product => new StoreRowConfig(NoAdsRow.Template(product), product))]),
        Heading(StoreSection.Free, "Free"),
        new StoreRowConfig(VideoRow.Template),
        new SectionConfig(StoreSection.DailyDeal, Headings.WithCountdown("Daily deal", () => DailyRotatingOfferCardConfig.SecondsLeft, store.Refresh)),
        new DailyRotatingOfferCardConfig([.. Products.Deals.Select(deal => new StoreRowConfig(DealRow.Template(deal), deal.Product))]),
        Heading(StoreSection.Coins, "Coins"),
        .. Products.Coins.Select(product => new StoreRowConfig(AmountCard.Coins(product), product)),
        Heading(StoreSection.PowerUps, "Power-ups"),
        .. Products.Helpers.Select(product => new StoreRowConfig(AmountCard.Helpers(product), product)),
    ]);

    private static SectionConfig Heading(StoreSection section, string text) => new(section, Headings.Plain(text));

    /// <summary>
    /// The product is named twice, for the card and for the row's config, and both have to be the
    /// same one.
    /// </summary>
    private static VanishIfPurchasedConfig Pack(string product) => new(new StoreRowConfig(PackRow.Template(product), product));
}

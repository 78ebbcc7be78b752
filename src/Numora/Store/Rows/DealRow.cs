using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Store;

namespace Numora.Store.Rows;

/// <summary>The offer of the day.</summary>
internal static class DealRow
{
    private const float Middle = 144;
    private const float ExtraY = 218;
    private const float ExtraSize = 80;

    public static ITemplate Template(Deal deal) => new Template<StoreOfferCardBehaviour>(() =>
    {
        var items = Products.GrantsOf(deal.Product);
        var main = ProductFace.Of(items[0]);
        var card = StoreCards.MakeWide(deal.Product, 300, Middle - 6, main.Art, main.Art.StartsWith("coins", StringComparison.Ordinal) ? 216 : 180);
        Texts.FromLeft(card, deal.Name, Lettering.Text(40, Theme.Style.Colour.InkSoft), StoreCards.TextLeft, 60, 490);
        Texts.FromLeft(card, "", Lettering.Display(72), StoreCards.TextLeft, 130, 490).Write(main);
        foreach (var item in items.Skip(1))
        {
            Surfaces.Art(card, ProductFace.Of(item).Art, StoreCards.TextLeft + ExtraSize / 2 - Theme.Style.Canvas.ContentWidth / 2, ExtraY, ExtraSize);
            Texts.FromLeft(card, "", Lettering.Label(46), StoreCards.TextLeft + ExtraSize + 14, ExtraY, 200).Raw().Text = $"+{item.Quantity}";
        }

        return StoreCards.Sell(card, deal.Product, StoreCards.AddButton(card, ButtonKind.Jade, "", Middle));
    });
}

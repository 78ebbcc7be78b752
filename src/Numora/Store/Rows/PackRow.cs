/*
 * Builds the large card of a pack: a window with its landscape and art at the left, and title,
 * grants and prices at the right. Pack supplies the look, the title and the discount, Products the
 * grants, and StoreCards the price and the sale. Places are given for the narrow layout first, and
 * the Wide calls squeeze the same parts into a lower card.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Items;
using Tolvane.Store;

namespace Numora.Store.Rows;

/// <summary>The one pack that is on offer, with a window into its landscape.</summary>
internal static class PackRow
{
    private const float Height = 470;
    private const float Frame = 14;
    private const float WindowHeight = 430;
    private const float ArtX = -296;
    private const float ItemsX = -4;
    private const float ItemStep = 190;
    private const float PriceY = 362;
    private const float WideWindowHeight = 400;
    private const float WidePriceY = 340;

    public static ITemplate Template(string product) => new Template<StoreOfferCardBehaviour>(() =>
    {
        var width = Theme.Style.Canvas.ContentWidth;
        var card = StoreCards.Make(product, width, Height);
        Surfaces.On(card, Parts.OfferFrame);
        var pack = Pack.Of(product);
        // The window's place is its centre: 14 + 430 / 2 = 229 leaves the frame's 14 above it. The
        // width loses the frame on both sides.
        var window = Frames.Window(
            card, pack.Place, 0, Frame + WindowHeight / 2, width - 2 * Frame, WindowHeight, radius: 40, Pack.Lower);
        window.Rect.Wide((rect, _) => rect.TopStrip(Frame, WideWindowHeight, Frame));
        Surfaces.Part(window, Pack.Shadow, ArtX, 386, 310, 36).Wide(ArtX, 366);
        Surfaces.Art(window, pack.Art, ArtX, 224, 344).Wide(ArtX, 204);
        WideShelf.KeepSize(Offers.Seal(card, -436, 100, pack.Discount, size: 160).Node.Parent!, 1.25f);
        Texts.Centred(card, pack.Title, Lettering.Scene(72), 186, 80, 660).Wide(186, 68);
        // With three grants the items stand at -4, 186 and 376, so their middle lies under the
        // title at 186.
        foreach (var (index, item) in Products.GrantsOf(product).Index())
            AddItem(card, item, pack, ItemsX + index * ItemStep);

        var old = Plates.Make(card, Parts.Chip, "", Lettering.Label(46, Theme.Style.Colour.Porcelain), 0, PriceY, 78, padding: 22).Raw();
        old.Node.Parent!.Rect.Wide(0, WidePriceY);
        old.Strike(onDark: true);
        // The old price is worked out from the present one and the same discount that the seal
        // shows, so the two agree. The product has to be among the store's initialized products,
        // or the lookup throws.
        StoreCards.ShowOldPrice(old, product, pack.Discount);
        var button = Buttons.Primary(card, "", 295, PriceY, 372, 124).Wide(295, WidePriceY);
        button.Label().FontSize = 62;
        return StoreCards.Sell(card, product, button);
    });

    private static void AddItem(Node card, InventoryGrantItem item, Pack pack, float x)
    {
        // The face comes from the pack and not from ProductFace.Of, so a pack can have its own
        // picture for an item. The same face also writes the amount below.
        var face = pack.FaceOf(item);
        Surfaces.Art(card, face.Art, x, 180, 120).Wide(x, 176, 104, 104);
        var amount = Plates.Make(card, new Look.Painters.FlatPart(Theme.Style.Colour.PlumDeep), "", Lettering.Count(44), x, 256, 58, padding: 22);
        amount.Node.Parent!.Rect.Wide(x, 242);
        amount.Write(face);
    }
}

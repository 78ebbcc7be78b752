/*
 * Builds the offer of the day as one tree that serves three shapes: the narrow row, the wide card
 * and the wide row. The template lays out the narrow shape, and the Wide callbacks move the parts
 * for the other two. They choose between card and row by asking IsRow, which reads the card's
 * height at that moment, so that height has to be set before they run. The first grant gives the
 * picture and the large line; further grants become extras.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Items;
using Tolvane.Store;

namespace Numora.Store.Rows;

/// <summary>The offer of the day. In a wide window it is a card, or a row where it takes the place of another one.</summary>
internal static class DealRow
{
    private const float Height = 300;
    private const float Middle = 144;
    private const float PictureMiddle = 140;
    private const float ExtraY = 218;
    private const float ExtraSize = 80;
    private const float ExtraGap = 14;
    private const float TextWidth = 490;

    private const float CardTextLeft = 290;
    private const float CardTextWidth = 390;
    private const float CardLowerLine = 290;
    private const float CardExtraX = 100;
    private const float CardButtonWidth = 280;
    private const float CardButtonMargin = 32;

    private const float RowMiddle = 90;
    private const float RowTextWidth = 330;
    private const float RowNameSize = 0.78f;

    /// <summary>From the row's right edge.</summary>
    private const float RowExtraX = -440;

    public static ITemplate Template(Deal deal) => new Template<StoreOfferCardBehaviour>(() =>
    {
        var items = Products.GrantsOf(deal.Product);
        var main = ProductFace.Of(items[0]);
        var card = StoreCards.MakeLong(deal.Product, Height);
        AddPicture(card, main.Art);
        Texts.FromLeft(card, deal.Name, Lettering.Text(40, Theme.Style.Colour.InkSoft), StoreCards.TextLeft, 60, TextWidth)
            .Wide((rect, _) => PlaceText(rect, IsRow(card), 71, 57));
        Texts.FromLeft(card, "", Lettering.Display(72), StoreCards.TextLeft, 130, TextWidth)
            .Wide((rect, _) => PlaceText(rect, IsRow(card), 142, 113, RowNameSize))
            .Write(main);
        foreach (var item in items.Skip(1))
            AddExtra(card, item);

        // AddButton turns Middle into an offset from the card's half height: 300 / 2 - 144 puts
        // the button 6 above the middle, and it stays there when the card's height changes.
        var button = StoreCards.AddButton(card, ButtonKind.Jade, "", Middle);
        button.Wide((rect, _) => PlaceButton(rect, IsRow(card)));
        return StoreCards.Sell(card, deal.Product, button);
    });

    /// <summary>
    /// The height alone tells the shapes apart, so a wide card has to be higher than
    /// WideShelf.RowHeight.
    /// </summary>
    private static bool IsRow(Node card) => card.Rect.Height <= WideShelf.RowHeight;

    private static void AddPicture(Node card, string art)
    {
        var size = art.StartsWith("coins", StringComparison.Ordinal) ? 216 : 180;
        var picture = Surfaces.Art(card, art, 0, Middle - 6, size);
        StoreCards.HangLeft(picture.Node, PictureMiddle);
        picture.Wide((rect, _) =>
        {
            // Y is negative because the picture hangs from the card's upper edge. The scale brings
            // art of either size to 150 in a row: 150 / 216 is about 0.69 for coins, 150 / 180
            // about 0.83 for the rest.
            rect.AnchoredPosition = IsRow(card) ? new(PictureMiddle, -RowMiddle) : new(150, -114);
            rect.Scale = IsRow(card) ? 150f / size : 1;
        });
    }

    private static void AddExtra(Node card, InventoryGrantItem item)
    {
        var extra = new Node("Extra", card);
        // The node's centre goes half its size to the right of the text's edge, at 280 + 40 = 320,
        // so that the picture lines up with the text above it.
        extra.Rect.Place(new(0, 1), new(StoreCards.TextLeft + ExtraSize / 2, -ExtraY), new(ExtraSize, ExtraSize));
        extra.Rect.Wide((rect, _) =>
        {
            // A row has its free room before the button, so the extra is measured from the right
            // edge there. The card branch sets the position alone and counts on the upper left
            // anchor given above.
            if (IsRow(card))
                rect.Place(new(1, 1), new(RowExtraX, -RowMiddle), rect.SizeDelta);
            else
                rect.AnchoredPosition = new(CardExtraX, -CardLowerLine);
        });
        Surfaces.Art(extra, ProductFace.Of(item).Art, 0, ExtraSize / 2, ExtraSize);
        Texts.FromLeft(extra, "", Lettering.Label(46), ExtraSize + ExtraGap, ExtraSize / 2, 100).Raw().Text = $"+{item.Quantity}";
    }

    private static void PlaceText(Rect2D rect, bool isRow, float cardY, float rowY, float rowScale = 1)
    {
        // Takes the left edge and turns it into a centre below: for a row 280 + 330 / 2 = 445.
        var (left, width, y) = isRow ? (StoreCards.TextLeft, RowTextWidth, rowY) : (CardTextLeft, CardTextWidth, cardY);
        var scale = isRow ? rowScale : 1;
        // Scaling shrinks the box along with its letters, so the box is first made wider by the
        // same factor: 330 / 0.78 is about 423, which covers 330 again once it is scaled.
        rect.Place(new(0, 1), new(left + width / 2, -y), new(width / scale, rect.SizeDelta.Y));
        rect.Scale = scale;
    }

    private static void PlaceButton(Rect2D rect, bool isRow)
    {
        // A row keeps the place that StoreCards.AddButton gave. On a card the button goes to the
        // lower line, its centre 32 + 140 = 172 from the right edge.
        if (!isRow)
            rect.Place(new(1, 1), new(-CardButtonMargin - CardButtonWidth / 2, -CardLowerLine), new(CardButtonWidth, 100));
    }
}

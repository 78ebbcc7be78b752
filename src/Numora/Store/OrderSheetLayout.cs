/*
 * Builds the sheet on which an order is confirmed or dropped. The frame is made with the template,
 * and order.Fill later writes the product's picture, name, price and contents into it. Cancel, a
 * tap beside the sheet and pulling it away all close the order; only "Get it" accepts it.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Store.Rows;
using Tolvane.House;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Store;

/// <summary>What is about to be bought, and that it costs nothing.</summary>
internal static class OrderSheetLayout
{
    private const float Height = 1010;
    /// <summary>
    /// The buttons end at 802 + 172 / 2 = 888, which leaves 62 below them here and 122 on the sheet
    /// of 1010.
    /// </summary>
    private const float WideHeight = 950;
    private const float Width = 1060;
    private const float TextLeft = 310;
    private const float LoneName = 100;
    private const float LonePrice = 190;
    private const float ButtonsY = 802;
    /// <summary>
    /// Each button is 516 wide and so covers 14 to 530 from the middle: a gap of 28 between them,
    /// and outer edges in line with the card and the note, which are 1060 wide.
    /// </summary>
    private const float ButtonsX = 272;

    public static ITemplate Template => ScreenTemplate.Of<OrderSheet>((order, background, _) =>
    {
        // Added before the sheet, so that it lies beneath and gets only the taps that miss the
        // sheet.
        AddWayOut(order, background);
        // It reaches the window's edge, whatever lies there on the screen below.
        var sheet = order.Sheet = Cards.Sheet(background, Height, handle: true);
        sheet.Rect.Wide((rect, _) => rect.Centre(0, -Cards.BelowMiddle, Theme.Style.Canvas.Width, WideHeight));
        sheet.Add(new SheetPull { Away = () => order.Close() });
        Texts.Centred(sheet, "Your order", Lettering.Display(54), 0, 104, 900);
        // Parts are placed by their middle, hence upper edge plus half the height: the card fills
        // 172 to 462, and the note below starts at 500.
        var card = Surfaces.Part(sheet, Parts.ItemCell, 0, 172 + 290 / 2, Width, 290).Node;
        var picture = Surfaces.Art(card, "coin", 170 - Width / 2, 145, 232);
        var name = Texts.FromLeft(card, "", Lettering.Display(62), TextLeft, 78, 700);
        var contents = Texts.FromLeft(card, "", Lettering.Text(40, Theme.Style.Colour.InkSoft), TextLeft, 146, 700).Raw();
        var price = Texts.FromLeft(card, "", Lettering.Display(56, Theme.Style.Colour.JadeDeep), TextLeft, 216, 700).Raw();
        AddNote(sheet);
        Buttons.Second(sheet, "Cancel", -ButtonsX, ButtonsY, 516, 172).DoOnClick += () => order.Close();
        Buttons.Primary(sheet, "Get it", ButtonsX, ButtonsY, 516, 172).DoOnClick += order.Accept;
        order.Fill = product =>
        {
            var face = Products.FaceOf(product.Id);
            picture.Sprite = Theme.Art(face.Art);
            name.Write(face);
            price.Text = product.PriceText;
            contents.Text = Products.ContentsOf(product.Id);
            // Without a line of contents, name and price close the gap, from 78 and 216 to 100 and
            // 190. The sign is turned because an anchored Y grows upwards.
            if (contents.Text.Length == 0)
                (name.Node.Rect.AnchoredPosition, price.Node.Rect.AnchoredPosition) =
                    (name.Node.Rect.AnchoredPosition with { Y = -LoneName }, price.Node.Rect.AnchoredPosition with { Y = -LonePrice });
        };
    });

    /// <summary>A tap beside the sheet.</summary>
    private static void AddWayOut(OrderSheet order, Node background)
    {
        var room = Cards.Dim(background).Node.Add<VelkoButton>();
        (room.TakesFocus, room.PlayTapAudio) = (false, false);
        room.DoOnClick += () => order.Close();
    }

    private static void AddNote(Node sheet)
    {
        var note = Surfaces.Part(sheet, Parts.Note, 0, 500 + 156 / 2, Width, 156).Node;
        Surfaces.Part(note, new Look.Painters.FlatPart(Theme.Style.Colour.PlumLight), 74 - Width / 2, 78, 68, 68);
        Surfaces.Art(note, "info", 74 - Width / 2, 78, 44, Theme.Style.Colour.Porcelain);
        Texts.FromLeft(note, "Practice shop: no money is charged on this computer.", Lettering.Text(42), 134, 78, 760, lines: 2);
    }
}

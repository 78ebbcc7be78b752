using Engine.Scene;
using Numora.Landscapes;
using Numora.Look.Widgets;
using Numora.Store.Rows;
using SkiaSharp;

namespace Numora.Store;

/// <summary>What the popups that offer one product share: the card with its window, and the two prices below.</summary>
internal static class OfferCard
{
    private const float WindowWidth = 852;
    private const float SealX = 68;
    private const float SealY = 54;
    private const float PriceX = -290;
    private const float ButtonEnd = 410;

    /// <summary>Its middle, before the button.</summary>
    private const float WideOldPrice = 98;

    public static Node Make(OfferPopup popup, Node background, Node content, string title, float top, float height)
    {
        var card = Cards.Popup(background, content, title, top, height);
        card.Close.DoOnClick += () => popup.Close();
        return card.Node;
    }

    /// <summary>Objects can stand on the window that is answered.</summary>
    /// <param name="wide">Its place on the wide card of a wide window, from the middle of the card's upper edge.</param>
    public static Node AddWindow(
        Node card, Chapter place, float top, float height, float discount, float lower = 0, SKRect? wide = null)
    {
        var window = Frames.Window(card, place, 0, top + height / 2, WindowWidth, height, lower: lower);
        var seal = Offers.Seal(card, SealX - WindowWidth / 2, top + SealY, discount, size: 176).Node.Parent!;
        if (wide is not { } room)
            return window;

        window.Rect.Wide(room.MidX, room.MidY, room.Width, room.Height);
        seal.Rect.Wide(room.Left + SealX, room.Top + SealY);
        return window;
    }

    /// <summary>Answers what writes the prices of a product.</summary>
    /// <param name="wide">The button's place on the wide card of a wide window, where there is one.</param>
    public static Action<string> AddPrices(
        OfferPopup popup, Node card, float y, float width, float height, float discount, SKRect? wide = null)
    {
        var old = Offers.OldPrice(card, PriceX, y, 56);
        var button = Buttons.Primary(card, "", ButtonEnd - width / 2, y, width, height);
        if (wide is { } room)
        {
            old.Wide(room.Left - WideOldPrice, room.MidY);
            button.Node.Rect.Wide(room.MidX, room.MidY, room.Width, room.Height);
        }

        button.Node.Name = "Buy";
        button.DoOnClick += popup.Buy;
        popup.Buying = isBuying => button.Face().StaysDown = isBuying;
        return product =>
        {
            StoreCards.ShowPrice(button, product);
            StoreCards.ShowOldPrice(old, product, discount);
        };
    }
}

using Engine.Scene;
using Numora.Landscapes;
using Numora.Look.Widgets;
using Numora.Store.Rows;

namespace Numora.Store;

/// <summary>What the popups that offer one product share: the card with its window, and the two prices below.</summary>
internal static class OfferCard
{
    private const float WindowWidth = 852;
    private const float PriceX = -290;
    private const float ButtonEnd = 410;

    public static Node Make(OfferPopup popup, Node background, Node content, string title, float top, float height)
    {
        Cards.Dim(background);
        var card = Cards.Popup(content, title, top, height);
        card.Close.DoOnClick += () => popup.Close();
        return card.Node;
    }

    /// <summary>Objects can stand on the window that is answered.</summary>
    public static Node AddWindow(Node card, Chapter place, float top, float height, float discount, float lower = 0)
    {
        var window = Frames.Window(card, place, 0, top + height / 2, WindowWidth, height, lower: lower);
        Offers.Seal(card, -358, top + 54, discount, size: 176);
        return window;
    }

    /// <summary>Answers what writes the prices of a product.</summary>
    public static Action<string> AddPrices(OfferPopup popup, Node card, float y, float width, float height, float discount)
    {
        var old = Offers.OldPrice(card, PriceX, y, 56);
        var button = Buttons.Primary(card, "", ButtonEnd - width / 2, y, width, height);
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

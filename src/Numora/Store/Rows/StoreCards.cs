using Engine.Layout;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Economy.Purchasing;
using Tolvane.Localisation;
using Tolvane.Store;
using Tolvane.UI.Buttons;

namespace Numora.Store.Rows;

/// <summary>What the offers of the store have in common.</summary>
internal static class StoreCards
{
    public const float TextLeft = 280;
    private const float ButtonWidth = 244;
    private const float ButtonHeight = 108;
    private const float ButtonMargin = 36;
    private const float PictureMiddle = 140;

    private static float Width => Theme.Style.Canvas.ContentWidth;

    /// <summary>Its place is found by the shelf.</summary>
    public static Node Make(string name, float width, float height)
    {
        var node = new Node(name);
        node.Rect.Place(new(0.5f, 1), default, new(width, height));
        return node;
    }

    public static Node MakeCard(string name, float width, float height)
    {
        var card = Make(name, width, height);
        Surfaces.On(card, Parts.StoreCard);
        return card;
    }

    /// <summary>A card over the whole width.</summary>
    public static Node MakeLong(string name, float height) => MakeCard(name, Width, height);

    /// <summary>What lies on a long card, in its middle however high that is, with a picture at the left.</summary>
    /// <param name="middle">Of everything in it, from the card's upper edge.</param>
    public static Node FillLong(Node card, float middle, string art, float size)
    {
        var content = new Node("Content", card);
        (content.Rect.AnchorMin, content.Rect.AnchorMax) = (new(0, 0.5f), new(1, 0.5f));
        content.Rect.SizeDelta = new(0, card.Rect.Height);
        HangLeft(Surfaces.Art(content, art, 0, middle, size).Node, PictureMiddle);
        return content;
    }

    /// <summary>Keeps a part where it is from the left edge, however wide the card is.</summary>
    /// <param name="middle">Of the part.</param>
    public static void HangLeft(Node part, float middle) =>
        part.Rect.Place(new(0, 1), part.Rect.AnchoredPosition with { X = middle }, part.Rect.SizeDelta);

    /// <summary>The button at the right of a long card.</summary>
    public static VelkoButton AddButton(Node card, ButtonKind kind, string text, float middle, string? icon = null)
    {
        var button = Buttons.Raised(card, kind, text, 0, middle, ButtonWidth, ButtonHeight, icon);
        button.Node.Rect.Place(new(1, 0.5f), new(-ButtonMargin - ButtonWidth / 2, card.Rect.Height / 2 - middle), new(ButtonWidth, ButtonHeight));
        button.Label().FontSize = 52;
        if (button.Face().Content.Get<HorizontalGroup>() is { } line)
            (line.Padding, line.Spacing) = (new Margins(16, 0), 8);
        return button;
    }

    /// <summary>Makes the card sell: the button shows the price, and stays down until the player has answered.</summary>
    public static StoreOfferCardBehaviour Sell(Node card, string product, VelkoButton button)
    {
        ShowPrice(button, product);
        button.Node.Name = "Buy";
        var offer = card.Add<StoreOfferCardBehaviour>();
        button.DoOnClick += offer.OnPurchaseClicked;
        offer.Buying = isBuying => button.Face().StaysDown = isBuying;
        return offer;
    }

    public static void ShowPrice(VelkoButton button, string product) => button.Label().Raw().Text = PriceOf(product).PriceText;

    /// <summary>What the product would cost without the discount.</summary>
    public static void ShowOldPrice(VelkoText text, string product, float discount)
    {
        var price = PriceOf(product);
        text.Text = CommonUtil.GetOriginalPriceText(price.Price, price.PriceText, discount);
    }

    public static void Write(this VelkoText label, ProductFace face) => label.SetText(face.Text, face.Arguments);

    /// <exception cref="KeyNotFoundException">It is not for sale.</exception>
    private static StoreProduct PriceOf(string product) => DependencyProvider.Get<StoreManager>().InitializedProducts[product];
}

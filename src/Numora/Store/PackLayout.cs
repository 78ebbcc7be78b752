/*
 * Builds the cards of the two packs. The product is fixed for each template, so title, landscape,
 * picture and contents are drawn at once, and popup.Fill is left with the prices alone. The pack
 * drops into its window first, and the cells with its contents follow one after another.
 */
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Store.Rows;
using Tolvane.Screens;

namespace Numora.Store;

/// <summary>A window into the pack's landscape with the pack in it, and what it holds below.</summary>
internal static class PackLayout
{
    private const float Top = 733;
    private const float Height = 1090;
    private const float WindowTop = 92;
    private const float WindowHeight = 430;
    private const float ArtSize = 390;
    private const float CellTop = 552;
    private const float CellWidth = 268;
    private const float CellHeight = 262;
    /// <summary>
    /// Cells of 268 leave gaps of 16.
    /// </summary>
    private const float CellStep = 284;
    private const float DropHeight = 40;
    private const float DropSeconds = 0.4f;
    private const float CellDelay = 0.08f;

    public static ITemplate Special => Of<SpecialIapPopup>(Products.SpecialPack);

    public static ITemplate Premium => Of<PremiumIapPopup>(Products.PremiumPack);

    private static ITemplate Of<T>(string product)
        where T : BaseIapPopup, new() => ScreenTemplate.Of<T>((popup, background, content) =>
    {
        var pack = Pack.Of(product);
        var card = OfferCard.Make(popup, background, content, pack.Title, Top, Height);
        var window = OfferCard.AddWindow(card, pack.Place, WindowTop, WindowHeight, pack.Discount, Pack.Lower);
        // The glow goes to the back first, and then the landscape goes behind it. The other way
        // round the landscape would cover the glow.
        Surfaces.Part(window, new GlowPart(Theme.Style.Colour.HoneyLight.WithAlpha(235)), 0, 215, 620, 620).Node.SetFirst();
        window.Find("Picture")?.SetFirst();
        Surfaces.Part(window, Pack.Shadow, 0, 392, 360, 36);
        Drop(Surfaces.Art(window, pack.Art, 0, 208, ArtSize).Node, 0);
        foreach (var (index, item) in Products.GrantsOf(product).Index())
            AddItem(card, pack.FaceOf(item), index);
        popup.Fill = OfferCard.AddPrices(popup, card, 938, 570, 172, pack.Discount);
    });

    private static void AddItem(Node card, ProductFace face, int index)
    {
        // The second cell is in the middle, so three items stand at -284, 0 and 284. Another
        // number would not be centred.
        var cell = Surfaces.Part(card, Parts.ItemCell, (index - 1) * CellStep, CellTop + CellHeight / 2, CellWidth, CellHeight).Node;
        Surfaces.Art(cell, face.Art, 0, 104, 140);
        Texts.Centred(cell, "", Lettering.Display(56), 0, 216, CellWidth - 24).Write(face);
        // The cells start after 0.08, 0.16 and 0.24 seconds, the pack at 0.
        Drop(cell, (index + 1) * CellDelay);
    }

    /// <summary>Comes from a little above, and settles.</summary>
    private static void Drop(Node node, float delay)
    {
        // Read before the node is lifted, since the tween must end there; the node therefore has
        // to be in its final place when Drop is called.
        var place = node.Rect.AnchoredPosition.Y;
        node.Rect.AnchoredPosition += new System.Numerics.Vector2(0, DropHeight);
        Tween.AnchoredY(node.Rect, place, DropSeconds, Theme.Style.Motion.Ease.Spring, delay);
    }
}

/*
 * Builds the card of the ad-free offer in two arrangements: each Wide call adds the place that a
 * part takes in a wide window. What is the same for all products is made with the template, while
 * price and gift wait for popup.Fill, which OfferPopup.Initialize calls with the chosen product.
 * The time row hands its text to the popup, whose countdown writes into it.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Store;

/// <summary>A hammock between two trees, the gift, and what a game without ads means.</summary>
internal static class NoAdsLayout
{
    private const float Top = 500;
    private const float Height = 1500;
    private const float WindowHeight = 470;
    /// <summary>
    /// The row of gifts ends at 816 + 132 = 948, just above the first line at 950, so these three
    /// values move together.
    /// </summary>
    private const float GiftY = 816;
    private const float GiftStep = 132;
    private const float FirstLine = 950;
    private const float LineStep = 66;
    private const float RowWidth = 740;
    private const float HammockWidth = 614;
    private const float HammockHeight = 418;
    private const float HammockY = 240;
    private const float ShadowY = 409;

    /// <summary>In a wide window the hammock hangs at the left, and the words stand beside it.</summary>
    private const float WideWidth = 1600;
    private const float WideHeight = 900;
    /// <summary>
    /// The middle of the right column. A row of 740 then runs from 20 to 760, clear of the window,
    /// which ends at -12.
    /// </summary>
    private const float WideWords = 390;
    private const float WideGiftY = 336;
    private const float WideFirstLine = 450;
    private const float WideLineStep = 62;
    private const float WideHammock = 710;
    private const float WideHammockY = 410;
    private const float SwingDegrees = 3;
    private const float SwingSeconds = 4;
    private const float LineSize = 42;

    private static readonly string[] Lines = ["No breaks between levels", "No messages under the board", "Reward videos only when you like"];

    public static ITemplate Template => ScreenTemplate.Of<NoAdsPopup>((popup, background, content) =>
    {
        var card = OfferCard.Make(popup, background, content, "No ads", Top, Height);
        card.Rect.Wide(0, Top + Height / 2, WideWidth, WideHeight);
        // The seal on the window and the old price below both take NoAdsGift.Discount, so that
        // they promise the same saving.
        AddHammock(OfferCard.AddWindow(
            card, Places.NoAds, 96, WindowHeight, NoAdsGift.Discount, wide: SKRect.Create(-752, 106, 740, 720)));
        Texts.Centred(card, "Go ad-free and grab", Lettering.Text(46, Theme.Style.Colour.InkSoft), 0, 626, 740).Wide(WideWords, 150);
        // Empty until Fill knows the product, and with it the gift.
        var gift = Texts.Centred(card, "", Lettering.Display(66), 0, 700, 740).Wide(WideWords, 222);
        // The spread runs the lazy Select, so it is here that the three rows are added to the
        // card, in order. Their texts are passed on together to share one size.
        Texts.ShareSize([.. Lines.Select((text, index) => AddLine(card, text, index))], LineSize);
        var showPrices = OfferCard.AddPrices(
            popup, card, 1254, 580, 176, NoAdsGift.Discount, wide: SKRect.Create(242, 644, 484, 160));
        AddTime(popup, card);
        popup.Fill = product =>
        {
            showPrices(product);
            ShowGift(card, gift, NoAdsGift.Of(product));
        };
    });

    private static void AddHammock(Node window)
    {
        var place = new Node("Hammock", window);
        // In a wide window the whole node is scaled by 710 / 614, about 1.16, so cloth, trees and
        // shadows grow together and keep the measures given below.
        place.Rect.Top(0, HammockY, HammockWidth, HammockHeight).Wide((rect, _) =>
        {
            rect.Top(0, WideHammockY, HammockWidth, HammockHeight);
            rect.Scale = WideHammock / HammockWidth;
        });
        Surfaces.Part(place, Pack.Shadow, -184, ShadowY, 110, 22);
        Surfaces.Part(place, Pack.Shadow, 192, ShadowY, 110, 22);
        var cloth = Surfaces.Art(place, "hammock-cloth", 0, HammockHeight / 2, HammockWidth, HammockHeight);
        Surfaces.Art(place, "hammock-trees", 0, HammockHeight / 2, HammockWidth, HammockHeight);
        // Only the cloth turns; the trees are a picture of their own, drawn over it. The sine is 0
        // at both ends of a round, so the swing repeats without a jump, with 3 degrees to either
        // side at a quarter and three quarters.
        cloth.Node.Add(new Breath { Every = SwingSeconds, Move = time => cloth.Node.Rect.RotationZ = SwingDegrees * MathF.Sin(time * MathF.Tau) });
    }

    private static void ShowGift(Node card, VelkoText text, NoAdsGift gift)
    {
        text.SetText(gift.Text);
        // Made here and not in the template, because the number of pictures depends on the
        // product. Each call adds a row, so a card is filled once.
        var row = new Node("Gift", card);
        row.Rect.Top(0, GiftY, RowWidth, GiftStep).Wide(WideWords, WideGiftY);
        var size = gift.Pictures > 1 ? 116 : 150;
        // Centres the row about 0: five pictures stand at -264, -132, 0, 132 and 264, a single one
        // at 0. Several are drawn at 116 to leave gaps of 16 within the step of 132.
        for (var i = 0; i < gift.Pictures; i++)
            Surfaces.Art(row, gift.Art, (i - (gift.Pictures - 1) / 2f) * GiftStep, GiftStep / 2, size);
    }

    private static VelkoText AddLine(Node card, string text, int index)
    {
        var line = new Node("Line", card);
        line.Rect.Top(0, FirstLine + index * LineStep, RowWidth, LineStep).Wide(WideWords, WideFirstLine + index * WideLineStep);
        Surfaces.Part(line, new TickPart(Theme.Style.Colour.Jade, 0), -322, LineStep / 2, 48, 48);
        return Texts.FromLeft(line, text, Lettering.Text(LineSize), 92, LineStep / 2, RowWidth - 92);
    }

    private static void AddTime(NoAdsPopup popup, Node card)
    {
        var row = new Node("Time", card);
        row.Rect.Top(0, 1416, RowWidth, 52).Wide(WideWords, 844);
        Plates.Line(row, 0, 14);
        Plates.Keep(Surfaces.Art(row, "clock", 0, 26, 44, Theme.Style.Colour.InkSoft).Node, 44);
        popup.TimeLeftText = Texts.Centred(row, "", Lettering.Text(38, Theme.Style.Colour.InkSoft), 0, 26, 0);
    }
}

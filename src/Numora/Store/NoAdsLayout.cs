using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Store;

/// <summary>A hammock between two trees, the gift, and what a game without ads means.</summary>
internal static class NoAdsLayout
{
    private const float Top = 500;
    private const float Height = 1500;
    private const float WindowHeight = 470;
    private const float GiftY = 816;
    private const float GiftStep = 132;
    private const float FirstLine = 950;
    private const float LineStep = 66;
    private const float SwingDegrees = 3;
    private const float SwingSeconds = 4;

    private static readonly string[] Lines = ["No breaks between levels", "No messages under the board", "Reward videos only when you like"];

    public static ITemplate Template => ScreenTemplate.Of<NoAdsPopup>((popup, background, content) =>
    {
        var card = OfferCard.Make(popup, background, content, "No ads", Top, Height);
        AddHammock(OfferCard.AddWindow(card, Places.NoAds, 96, WindowHeight, NoAdsGift.Discount));
        Texts.Centred(card, "Go ad-free and grab", Lettering.Text(46, Theme.Style.Colour.InkSoft), 0, 626, 800);
        var gift = Texts.Centred(card, "", Lettering.Display(66), 0, 700, 840);
        for (var i = 0; i < Lines.Length; i++)
            AddLine(card, Lines[i], FirstLine + i * LineStep);
        var showPrices = OfferCard.AddPrices(popup, card, 1254, 580, 176, NoAdsGift.Discount);
        AddTime(popup, card);
        popup.Fill = product =>
        {
            showPrices(product);
            ShowGift(card, gift, NoAdsGift.Of(product));
        };
    });

    private static void AddHammock(Node window)
    {
        Surfaces.Part(window, Pack.Shadow, -184, 440, 110, 22);
        Surfaces.Part(window, Pack.Shadow, 192, 440, 110, 22);
        var cloth = Surfaces.Art(window, "hammock-cloth", 0, 240, 614, 418);
        Surfaces.Art(window, "hammock-trees", 0, 240, 614, 418);
        Tween.Run(cloth, SwingSeconds, time => cloth.Node.Rect.RotationZ = SwingDegrees * MathF.Sin(time * MathF.Tau), Ease.Linear).Loop(-1);
    }

    private static void ShowGift(Node card, VelkoText text, NoAdsGift gift)
    {
        text.SetText(gift.Text);
        var size = gift.Pictures > 1 ? 116 : 150;
        for (var i = 0; i < gift.Pictures; i++)
            Surfaces.Art(card, gift.Art, (i - (gift.Pictures - 1) / 2f) * GiftStep, GiftY, size);
    }

    private static void AddLine(Node card, string text, float y)
    {
        Surfaces.Part(card, new TickPart(Theme.Style.Colour.Jade, 0), -322, y, 48, 48);
        Texts.FromLeft(card, text, Lettering.Text(42), 192, y, 690);
    }

    private static void AddTime(NoAdsPopup popup, Node card)
    {
        var row = new Node("Time", card);
        row.Rect.Top(0, 1416, 800, 52);
        Plates.Line(row, 0, 14);
        Plates.Keep(Surfaces.Art(row, "clock", 0, 26, 44, Theme.Style.Colour.InkSoft).Node, 44);
        popup.TimeLeftText = Texts.Centred(row, "", Lettering.Text(38, Theme.Style.Colour.InkSoft), 0, 26, 0);
    }
}

using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>How the ladder looks: the first card lower left, then right, up, left, up.</summary>
internal static class LadderLayout
{
    private const float Top = 237;
    private const float Width = 1080;
    private const float Height = 2034;
    private const int Cards = 8;
    private const float CardsTop = 520;
    private const float CardWidth = 440;
    private const float CardHeight = 312;
    private const float GapAcross = 120;
    private const float GapUp = 58;
    private const float ColumnX = (CardWidth + GapAcross) / 2;
    private const float PictureY = 102;
    private const float TextY = 214;
    private const float BarY = 266;
    private const float ButtonY = 230;
    private const float BannerY = 422;

    /// <summary>Above the banner, and in the middle of the room while there is none.</summary>
    public static float TaskY(bool hasBanner) => hasBanner ? 261 : 322;

    public static ITemplate Template => ScreenTemplate.Of<VureRivuroTreasureLadderPopup>((popup, background, content) =>
    {
        Look.Widgets.Cards.Dim(background);
        var card = Look.Widgets.Cards.Popup(content, "Equation Ladder", Top, Height, Width);
        card.Close.DoOnClick += popup.OnCloseClicked;
        Surfaces.Art(card.Node, "clock", 88 - Width / 2, 118, 52, Theme.Style.Colour.InkSoft);
        popup.TimerText = Texts.FromLeft(card.Node, "", Lettering.Count(46, Theme.Style.Colour.InkSoft), 128, 118, 400).Raw();
        InfoDots.Make(card.Node, 458, 118).DoOnClick += popup.OnInfoButtonClicked;
        var plate = popup.TaskPlate = Surfaces.Part(card.Node, TaskPlate, 0, TaskY(hasBanner: true), 1000, 170).Node;
        popup.TaskText = Texts.Centred(plate, "", Lettering.Label(46, Theme.Style.Colour.Porcelain), 0, 76, 700, lines: 2);
        popup.TaskText.Node.Rect.SizeDelta = new(700, 170);
        AddBanner(popup, card.Node);
        AddLadder(popup, card.Node);
        popup.Toaster = MakeToaster(card.Node);
    });

    private static RaisedPart TaskPlate => new(new Tone(new(0x41, 0x36, 0x6A), new(0x30, 0x27, 0x4F)), Theme.Style.Colour.PlumDeep, 8, 40)
    {
        Light = new Light(Theme.Style.Colour.PlumLight, 4, 3, AllRound: true),
    };

    private static void AddBanner(VureRivuroTreasureLadderPopup popup, Node card)
    {
        var colour = Theme.Style.Colour;
        var banner = Surfaces.Part(card, new RaisedPart(new Tone(colour.LilacLight, colour.Lilac), new(0x4B, 0x3A, 0x9C), 7, 48), 0, BannerY, 1000, 96).Node;
        banner.Name = "Boost";
        Texts.Centred(banner, "Every equation counts twice", Lettering.Label(46, SKColors.White), 40, 44, 780);
        Surfaces.Art(banner, "boost-2x", -424, 44, 128);
        popup.Progress2XActiveHeader = banner;
        popup.Progress2XAnim = Surfaces.Art(card, "boost-2x", -424, BannerY - 4, 128);
        popup.Progress2XAnim.Node.SetActive(false);
    }

    private static void AddLadder(VureRivuroTreasureLadderPopup popup, Node card)
    {
        var pieces = Node.Filling("Wood", card);
        var cards = Node.Filling("Cards", card);
        for (var i = 0; i < Cards; i++)
        {
            var (x, y) = PlaceOf(i);
            popup.RewardCards.Add(MakeCard(popup, cards, x, y));
            if (i == Cards - 1)
                break;

            var (nextX, nextY) = PlaceOf(i + 1);
            var isLying = nextY == y;
            popup.Pieces.Add(LadderPiece.Make(pieces, (x + nextX) / 2, (y + nextY) / 2, (isLying ? GapAcross : GapUp) + 24, isLying));
        }

        popup.Progress2XAnim.Node.SetLast();
    }

    private static (float X, float Y) PlaceOf(int index)
    {
        var row = index / 2;
        var isLeft = index % 2 == row % 2;
        return (isLeft ? -ColumnX : ColumnX, CardsTop + CardHeight / 2 + (Cards / 2 - 1 - row) * (CardHeight + GapUp));
    }

    private static VureRivuroRewardCard MakeCard(VureRivuroTreasureLadderPopup popup, Node parent, float x, float y)
    {
        var face = Surfaces.Part(parent, LadderParts.Card(false, false, false), x, y, CardWidth, CardHeight, catches: true);
        var node = face.Node;
        node.Name = $"Rung{popup.RewardCards.Count + 1}";
        var icon = Surfaces.Art(node, "coin", 0, PictureY, 136);
        var tick = Surfaces.Part(node, Parts.Badge(Theme.Style.Colour.Jade), 0, PictureY, 84, 84).Node;
        Surfaces.Art(tick, "tick", 0, 42, 54, SKColors.White);
        var line = new Node("Line", node);
        line.Rect.Top(0, TextY, CardWidth - 40, 70);
        Plates.Line(line, 0, 16);
        var video = Surfaces.Art(line, "video", 0, 0, 46, Theme.Style.Colour.InkSoft).Node;
        Plates.Keep(video, 46);
        var text = Texts.Centred(line, "", Lettering.Label(44), 0, 0, 0);
        text.Node.Rect.SizeDelta = new(0, 70);
        var claim = GenericButtons.Make(node, "Claim", 0, ButtonY, 350, 108);
        claim.Node.Name = "Claim";
        var card = node.Add(new VureRivuroRewardCard
        {
            Face = face,
            RewardIcon = icon,
            RewardText = text,
            VideoSign = video,
            ClaimButton = claim,
            ProgressBar = Bars.Make(node, new Tone(Theme.Style.Colour.LilacLight, Theme.Style.Colour.Lilac), 0, BarY, 350, 30, onLight: true),
            Tick = tick,
            DiscountText = Offers.Seal(node, -156, 62, 142),
        });
        claim.Button.DoOnClick += () => popup.OnCardClicked(card);
        Buttons.On(node).DoOnClick += () => popup.OnCardClicked(card);
        return card;
    }

    private static LadderToaster MakeToaster(Node card)
    {
        var text = Plates.Make(
            card, Parts.Toaster, "", Lettering.Label(40, Theme.Style.Colour.Porcelain), 0, Height - 14, 104, 60, maxWidth: Width - 40);
        var node = text.Node.Parent!;
        return node.Add(new LadderToaster { Text = text, Group = node.Add<CanvasGroup>() });
    }
}

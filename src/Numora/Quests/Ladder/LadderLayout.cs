using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>How the ladder looks: the first card lower left, then right, up, left, up; in a wide window four cards in a row.</summary>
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

    private const float TaskHeight = 170;

    private const float WideWidth = 1600;
    private const float WideHeight = 1150;
    private const float WideHeadY = 112;
    private const float WideClockX = 84;
    private const float WideTimeLeft = 128;
    private const float WideInfoX = 79;
    private const float WideTaskY = 266;
    private const float WideTaskWidth = 1510;
    private const float WideHalfWidth = 744;
    private const float WideHalfX = 383;
    private const float WideTaskHeight = 150;
    private const float WideSealX = 94;
    private const int WideInRow = Cards / 2;
    private const float WideCardWidth = 334;
    private const float WideLowerRow = 926;
    private const float WideButtonWidth = 290;
    private const float WideDiscountX = -122;
    private const float WideDiscountY = 46;

    /// <summary>
    /// Places the task above the banner, or in the middle of their room while there is none; in a wide window beside it, or as
    /// wide as both.
    /// </summary>
    /// <param name="room">For the banner, from 0 to 1.</param>
    public static void PlaceTask(Node plate, float room)
    {
        plate.Rect.Top(0, float.Lerp(322, 261, room), 1000, TaskHeight);
        plate.Rect.Wide((rect, _) => rect.Top(
            -WideHalfX * room, WideTaskY, float.Lerp(WideTaskWidth, WideHalfWidth, room), WideTaskHeight));
    }

    public static ITemplate Template => ScreenTemplate.Of<VureRivuroTreasureLadderPopup>((popup, background, content) =>
    {
        var card = Look.Widgets.Cards.Popup(background, content, "Equation Ladder", Top, Height, Width);
        card.Node.Rect.Wide((rect, _) => rect.Top(0, Top + Height / 2, WideWidth, WideHeight));
        card.Close.DoOnClick += popup.OnCloseClicked;
        Surfaces.Art(card.Node, "clock", 88 - Width / 2, 118, 52, Theme.Style.Colour.InkSoft).Node.Rect.Wide(WideClockX - WideWidth / 2, WideHeadY);
        popup.TimerText = Texts.FromLeft(card.Node, "", Lettering.Count(46, Theme.Style.Colour.InkSoft), 128, 118, 400)
            .Wide(WideTimeLeft + 200 - WideWidth / 2, WideHeadY).Raw();
        InfoDots.Make(card.Node, 458, 118).Wide(WideWidth / 2 - WideInfoX, WideHeadY).DoOnClick += popup.OnInfoButtonClicked;
        var plate = popup.TaskPlate = Surfaces.Part(card.Node, TaskPlate, 0, 0, 0, 0).Node;
        PlaceTask(plate, room: 1);
        popup.TaskText = Texts.Centred(plate, "", Lettering.Label(46, Theme.Style.Colour.Porcelain), 0, 76, 700, lines: 2);
        popup.TaskText.Node.Rect.Top(0, 76, 700, TaskHeight).Wide((rect, _) => rect.Fill(left: 40, right: 40, bottom: 20));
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
        var banner = Surfaces.Part(card, new RaisedPart(new Tone(colour.LilacLight, colour.Lilac), new(0x4B, 0x3A, 0x9C), 7, 48), 0, BannerY, 1000, 96)
            .Wide((rect, _) => rect.Top(WideHalfX, WideTaskY, WideHalfWidth, WideTaskHeight)).Node;
        banner.Name = "Boost";
        var words = Texts.Centred(banner, "Every equation counts twice", Lettering.Label(46, SKColors.White), 40, 44, 780)
            .Wide((rect, _) => rect.Fill(left: 2 * WideSealX, right: 60, bottom: 7));
        words.Node.Add(new ShapeFollower { Follow = stage => words.Wrap = stage.IsWide });
        Surfaces.Art(banner, "boost-2x", -424, 44, 128).Node.Rect.Wide(WideSealX - WideHalfWidth / 2, WideTaskHeight / 2 - 4);
        popup.Progress2XActiveHeader = banner;
        popup.Progress2XAnim = Surfaces.Art(card, "boost-2x", -424, BannerY - 4, 128);
        popup.Progress2XAnim.Node.Rect.Wide(WideHalfX + WideSealX - WideHalfWidth / 2, WideTaskY - 4);
        popup.Progress2XAnim.Node.SetActive(false);
    }

    private static void AddLadder(VureRivuroTreasureLadderPopup popup, Node card)
    {
        var pieces = Node.Filling("Wood", card);
        var cards = Node.Filling("Cards", card);
        for (var i = 0; i < Cards; i++)
        {
            var (x, y) = PlaceOf(i);
            var rung = MakeCard(popup, cards, x, y);
            var (wideX, wideY) = WidePlaceOf(i);
            rung.Node.Rect.Wide(wideX, wideY, WideCardWidth, CardHeight);
            popup.RewardCards.Add(rung);
            if (i == Cards - 1)
                break;

            var (nextX, nextY) = PlaceOf(i + 1);
            var isLying = nextY == y;
            var piece = LadderPiece.Make(pieces, (x + nextX) / 2, (y + nextY) / 2, (isLying ? GapAcross : GapUp) + 24);
            var (from, to) = (WidePlaceOf(i), WidePlaceOf(i + 1));
            piece.Node.Rect.Wide((from.X + to.X) / 2, (from.Y + to.Y) / 2);
            // What is too long for a gap lies behind the cards.
            piece.Node.Add(new ShapeFollower { Follow = stage => piece.Lie(stage.IsWide ? from.Y == to.Y : isLying) });
            popup.Pieces.Add(piece);
        }

        popup.Progress2XAnim.Node.SetLast();
    }

    private static (float X, float Y) PlaceOf(int index)
    {
        var row = index / 2;
        var isLeft = index % 2 == row % 2;
        return (isLeft ? -ColumnX : ColumnX, CardsTop + CardHeight / 2 + (Cards / 2 - 1 - row) * (CardHeight + GapUp));
    }

    /// <summary>In a wide window four to the right, one piece up, and back.</summary>
    private static (float X, float Y) WidePlaceOf(int index)
    {
        var isLower = index < WideInRow;
        var column = isLower ? index : Cards - 1 - index;
        return ((column - (WideInRow - 1) / 2f) * (WideCardWidth + GapUp), isLower ? WideLowerRow : WideLowerRow - CardHeight - GapUp);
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
        line.Rect.Top(0, TextY, CardWidth - 40, 70).Wide(0, TextY, WideCardWidth - 30, 70);
        Plates.Line(line, 0, 16);
        var video = Surfaces.Art(line, "video", 0, 0, 46, Theme.Style.Colour.InkSoft).Node;
        Plates.Keep(video, 46);
        var text = Texts.Centred(line, "", Lettering.Label(44), 0, 0, 0);
        text.Node.Rect.SizeDelta = new(0, 70);
        var claim = GenericButtons.Make(node, "Claim", 0, ButtonY, 350, 108);
        claim.Node.Rect.Wide(0, ButtonY, WideButtonWidth, 108);
        claim.Node.Name = "Claim";
        var bar = Bars.Make(node, new Tone(Theme.Style.Colour.LilacLight, Theme.Style.Colour.Lilac), 0, BarY, 350, 30, onLight: true)
            .Wide((rect, _) => rect.Top(0, BarY, WideButtonWidth, 30));
        var discount = Offers.Seal(node, -156, 62, 142);
        discount.Node.Parent!.Rect.Wide(WideDiscountX, WideDiscountY);
        var card = node.Add(new VureRivuroRewardCard
        {
            Face = face,
            RewardIcon = icon,
            RewardText = text,
            VideoSign = video,
            ClaimButton = claim,
            ProgressBar = bar,
            Tick = tick,
            DiscountText = discount,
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
        node.Rect.Wide(0, WideHeight - 14);
        return node.Add(new LadderToaster { Text = text, Group = node.Add<CanvasGroup>() });
    }
}

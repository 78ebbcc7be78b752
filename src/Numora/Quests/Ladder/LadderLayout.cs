/*
 * Builds the ladder popup and places its parts for tall and wide windows. The template makes the
 * card, header, task plate, banner, an empty ladder node and the toaster, and hands the changing
 * parts to the popup. AddCards fills the ladder separately, since it needs the number of rungs,
 * and relies on popup.Ladder being there. PlaceOf works out both grids, and the calls of Wide give
 * the placement for a wide window beside the tall one.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>How the ladder looks: from the first card, lower left, to the right, one up, and back. In a wide window it has two long rows.</summary>
internal static class LadderLayout
{
    private const float Top = 237;
    private const float Width = 1080;
    private const float Height = 2034;
    private const float LadderY = 1231;

    /// <summary>Of the height of a tall window, and of the width of a wide one.</summary>
    private const int RoomForCards = 4;

    private const float CardWidth = 440;
    private const float CardHeight = 312;
    /// <summary>
    /// Two cards and this gap take 2 * 440 + 120 = 1000, which fits the popup's width of 1080.
    /// </summary>
    private const float GapAcross = 120;
    private const float GapUp = 58;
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
    /// <summary>
    /// Four cards and three gaps of GapUp take 4 * 334 + 3 * 58 = 1510, the same as WideTaskWidth,
    /// so ladder and task plate line up.
    /// </summary>
    private const float WideCardWidth = 334;
    private const float WideLadderY = 741;
    private const float WideButtonWidth = 290;
    private const float WideDiscountX = -122;
    private const float WideDiscountY = 46;
    private const float SwingSeconds = 1.6f;
    /// <summary>
    /// In degrees to either side: the sine in MakeCard runs from -1 to 1, so the card turns between
    /// -2 and 2.
    /// </summary>
    private const float SwingTurn = 2;

    /// <summary>
    /// Places the task above the banner, or in the middle of their room while there is none; in a wide window beside it, or as
    /// wide as both.
    /// </summary>
    /// <param name="room">For the banner, from 0 to 1.</param>
    public static void PlaceTask(Node plate, float room)
    {
        // Without a banner the plate lies at 322, with full room for one at 261; values between
        // move it smoothly.
        plate.Rect.Top(0, float.Lerp(322, 261, room), 1000, TaskHeight);
        // At room 1 the plate is 744 wide around -383, so its left edge is at -755. At room 0 it
        // is 1510 wide around 0, with the same left edge. Only the right side gives way to the
        // banner.
        plate.Rect.Wide((rect, _) => rect.Top(
            -WideHalfX * room, WideTaskY, float.Lerp(WideTaskWidth, WideHalfWidth, room), WideTaskHeight));
    }

    /// <summary>Each rung has a card. Where there are more than find room, all are smaller.</summary>
    public static void AddCards(VureRivuroTreasureLadderPopup popup, int rungs)
    {
        // Rounded up, so 7 rungs give 4. It is the number of rows in a tall window and of columns
        // in a wide one.
        var half = (rungs + 1) / 2;
        // Up to 8 rungs keep full size; 10 make 5 rows and a scale of 4 / 5 = 0.8. With no rungs
        // the float division gives infinity, and Min still yields 1.
        popup.Ladder.Rect.Scale = Math.Min(1, RoomForCards / (float)half);
        // The wood gets its own parent, made before that of the cards, so that every piece stays
        // behind every card whatever the order in the loop.
        var pieces = Node.Filling("Wood", popup.Ladder);
        var cards = Node.Filling("Cards", popup.Ladder);
        for (var i = 0; i < rungs; i++)
        {
            var (place, wide) = (Place(i), WidePlace(i));
            var rung = MakeCard(popup, cards, place.X, place.Y);
            rung.Node.Rect.Wide(wide.X, wide.Y, WideCardWidth, CardHeight);
            popup.RewardCards.Add(rung);
            // The last rung has nothing above it: 8 rungs have 7 pieces between them.
            if (i == rungs - 1)
                break;

            // A piece sits halfway between a card and the next, reckoned apart for each window
            // shape, since two cards can be side by side in one and above each other in the other.
            var (middle, wideMiddle) = ((place + Place(i + 1)) / 2, (wide + WidePlace(i + 1)) / 2);
            // Cards of one row have exactly the same y, and the middle of two equal values is that
            // value, so the comparison is exact.
            var isLying = middle.Y == place.Y;
            // The extra 24 let the ends reach under the cards: 144 for a gap across, 82 for one
            // upwards. The length follows the tall window and stays so in a wide one.
            var piece = LadderPiece.Make(pieces, middle.X, middle.Y, (isLying ? GapAcross : GapUp) + 24);
            piece.Node.Rect.Wide(wideMiddle.X, wideMiddle.Y);
            // What is too long for a gap lies behind the cards.
            piece.Node.Add(new ShapeFollower { Follow = stage => piece.Lie(stage.IsWide ? wideMiddle.Y == wide.Y : isLying) });
            popup.Pieces.Add(piece);
        }

        // Two in a row with steps of 560 in a tall window; below, half of the rungs in each of two
        // rows with steps of 392.
        Vector2 Place(int index) => PlaceOf(index, inRow: 2, rows: half, CardWidth + GapAcross);
        Vector2 WidePlace(int index) => PlaceOf(index, inRow: half, rows: 2, WideCardWidth + GapUp);
    }

    public static ITemplate Template => ScreenTemplate.Of<VureRivuroTreasureLadderPopup>((popup, background, content) =>
    {
        var card = Look.Widgets.Cards.Popup(background, content, "Equation Ladder", Top, Height, Width);
        // The wide card keeps the middle of the tall one, at 237 + 1017 = 1254.
        card.Node.Rect.Wide((rect, _) => rect.Top(0, Top + Height / 2, WideWidth, WideHeight));
        card.Close.DoOnClick += popup.OnCloseClicked;
        // The x counts from the card's middle, so half the width is taken off a distance from the
        // left: 88 - 540 = -452, or 84 - 800 = -716 when wide.
        Surfaces.Art(card.Node, "clock", 88 - Width / 2, 118, 52, Theme.Style.Colour.InkSoft).Node.Rect.Wide(WideClockX - WideWidth / 2, WideHeadY);
        // The tall placement takes the left edge, the wide one the middle of the 400 wide text,
        // hence the 200 added to WideTimeLeft.
        popup.TimerText = Texts.FromLeft(card.Node, "", Lettering.Count(46, Theme.Style.Colour.InkSoft), 128, 118, 400)
            .Wide(WideTimeLeft + 200 - WideWidth / 2, WideHeadY).Raw();
        InfoDots.Make(card.Node, 458, 118).Wide(WideWidth / 2 - WideInfoX, WideHeadY).DoOnClick += popup.OnInfoButtonClicked;
        var plate = popup.TaskPlate = Surfaces.Part(card.Node, TaskPlate, 0, 0, 0, 0).Node;
        PlaceTask(plate, room: 1);
        popup.TaskText = Texts.Centred(plate, "", Lettering.Label(46, Theme.Style.Colour.Porcelain), 0, 76, 700, lines: 2);
        popup.TaskText.Node.Rect.Top(0, 76, 700, TaskHeight).Wide((rect, _) => rect.Fill(left: 40, right: 40, bottom: 20));
        AddBanner(popup, card.Node);
        popup.Ladder = new Node("Ladder", card.Node);
        // The node has no size of its own; cards and wood are placed around its middle, and its
        // scale shrinks them towards it.
        popup.Ladder.Rect.Top(0, LadderY, 0, 0).Wide(0, WideLadderY);
        // Has to come after the ladder is made, which would otherwise lie in front of the sign.
        // The toaster follows and lies above both.
        popup.Progress2XAnim.Node.SetLast();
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
        // In a wide window the words have only 744 - 188 - 60 = 496 of width, against 780 in a
        // tall one, so there they may wrap.
        words.Node.Add(new ShapeFollower { Follow = stage => words.Wrap = stage.IsWide });
        Surfaces.Art(banner, "boost-2x", -424, 44, 128).Node.Rect.Wide(WideSealX - WideHalfWidth / 2, WideTaskHeight / 2 - 4);
        popup.Progress2XActiveHeader = banner;
        // A second sign on the card itself, exactly over the one in the banner, so it can move or
        // scale free of the banner. In a tall window both are at y 418: 422 - 4 here, 374 + 44
        // there. A change to one place needs the same change to the other.
        popup.Progress2XAnim = Surfaces.Art(card, "boost-2x", -424, BannerY - 4, 128);
        popup.Progress2XAnim.Node.Rect.Wide(WideHalfX + WideSealX - WideHalfWidth / 2, WideTaskY - 4);
        popup.Progress2XAnim.Node.SetActive(false);
    }

    /// <summary>To the right, one up, and back; from the middle of the ladder.</summary>
    private static Vector2 PlaceOf(int index, int inRow, int rows, float step)
    {
        // The column is centred around 0. With two in a row and a step of 560, index 2 is the
        // first of row 1 and gets -280.
        var (row, right) = (index / inRow, (index % inRow - (inRow - 1) / 2f) * step);
        // Odd rows are mirrored, so index 2 lands at 280, right above index 1. A higher row has a
        // smaller y: with 4 rows, row 0 is at 555 and row 3 at -555.
        return new(row % 2 == 0 ? right : -right, ((rows - 1) / 2f - row) * (CardHeight + GapUp));
    }

    private static VureRivuroRewardCard MakeCard(VureRivuroTreasureLadderPopup popup, Node parent, float x, float y)
    {
        var face = Surfaces.Part(parent, LadderParts.Card(false, false, false), x, y, CardWidth, CardHeight, catches: true);
        var node = face.Node;
        // Counts the cards already in the list, so AddCards has to add each one before it makes
        // the next.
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
        // The button reaches from 176 to 284, over both the line and the bar, so a card has room
        // either for it or for them.
        var claim = GenericButtons.Make(node, "Claim", 0, ButtonY, 350, 108);
        claim.Node.Rect.Wide(0, ButtonY, WideButtonWidth, 108);
        claim.Node.Name = "Claim";
        var bar = Bars.Make(node, new Tone(Theme.Style.Colour.LilacLight, Theme.Style.Colour.Lilac), 0, BarY, 350, 30, onLight: true)
            .Wide((rect, _) => rect.Top(0, BarY, WideButtonWidth, 30));
        // What comes back is the text; its parent is the seal, and that is what has to move in a
        // wide window.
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
            Swing = node.Add(new Breath { Every = SwingSeconds, Move = time => node.Rect.RotationZ = SwingTurn * MathF.Sin(time * MathF.Tau) }),
        });
        // The button and the rest of the card call the same handler, so a tap beside the button
        // counts too.
        claim.Button.DoOnClick += () => popup.OnCardClicked(card);
        Buttons.On(node).DoOnClick += () => popup.OnCardClicked(card);
        return card;
    }

    private static LadderToaster MakeToaster(Node card)
    {
        var text = Plates.Make(
            card, Parts.Toaster, "", Lettering.Label(40, Theme.Style.Colour.Porcelain), 0, Height - 14, 104, 60, maxWidth: Width - 40);
        // The plate around the text is moved and gets the group, so that plate and text fade as
        // one.
        var node = text.Node.Parent!;
        node.Rect.Wide(0, WideHeight - 14);
        return node.Add(new LadderToaster { Text = text, Group = node.Add<CanvasGroup>() });
    }
}

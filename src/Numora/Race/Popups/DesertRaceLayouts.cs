/*
 * Builds the widgets of the five desert race popups and hands them over through the popups'
 * properties, with clicks wired to the popups' handlers. The standings and the popup after a level
 * share BuildLanes, which makes backdrop, timer, title, sentence and lanes; each adds its own way
 * on. Positions are given for the tall window, and the Wide calls add a second place for a wide
 * one. The popups fill in texts and pictures later, so a property left unset here fails only when
 * a popup uses it.
 */
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Economy;
using Numora.Grants;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Popups.Info;
using Numora.Race.Lanes;
using Numora.Screens.Scenes;
using Numora.Screens.TopBars;
using SkiaSharp;
using Tolvane.Screens;

namespace Numora.Race.Popups;

/// <summary>The popups of the desert race. They bring their own landscape with them.</summary>
internal static class DesertRaceLayouts
{
    private const float FirstRow = 108;
    private const float ButtonRow = 2022;
    private const int Bots = 4;
    private const float StartHeight = 962;
    private const float PictureWidth = 820;
    private const float PictureHeight = 370;
    /// <summary>
    /// The middle of the chest, not its top: with a size of 440 it reaches from 910 to 1350. Light
    /// and coins are given the same middle, so they move along with it.
    /// </summary>
    private const float ChestMiddle = 1130;
    private const float ChestSize = 440;
    private const float AmountMiddle = 1549;

    /// <summary>In a wide window the sentence and the way on share the line below the lanes.</summary>
    private const float WideLastRow = 1244;
    /// <summary>
    /// The two halves of the wide line are placed by their middles. The plate of 880 reaches from
    /// -796 to 84, the button of 680 around 456 from 116 to 796: a gap of 32, and equal outer
    /// edges. Changing one width means moving a middle too.
    /// </summary>
    private const float WideSentence = -356;
    private const float WideWayOn = 456;
    private const float WidePlayWidth = 680;
    private const float WideLastHeight = 150;
    /// <summary>
    /// The title keeps its lettering of 124 and is scaled down, so that it looks like 92 in the
    /// wide row.
    /// </summary>
    private const float WideTitleScale = 92f / 124;
    private const float WideRankMiddle = 260;
    private const float WideChestMiddle = 640;
    private const float WideAmountMiddle = 1060;

    public static ITemplate Start => ScreenTemplate.Of<DesertRacePopup>((popup, background, content) =>
    {
        // Counted back from the middle: 1230 - 481 = 749, so the card stays centred on 1230 when
        // StartHeight changes.
        var card = Cards.Popup(background, content, "Desert Race", 1230 - StartHeight / 2, StartHeight, 900);
        card.Close.DoOnClick += popup.OnCloseBtnClick;
        // The outlines in DesertPart are drawn for just this size; another width or height would
        // crop them or leave a part uncovered.
        var picture = Surfaces.Part(card.Node, new DesertPart(44), 0, 277, PictureWidth, PictureHeight).Node;
        AddRunners(picture);
        // Places across count from the middle of the parent: 24 - 410 = -386 is 24 inside the left
        // edge.
        popup.TimerText = Plates.TimeFromLeft(picture, 24 - PictureWidth / 2, 44, 68);
        popup.TargetText = Texts.Centred(card.Node, "", Lettering.Text(50), 0, 571, 760, lines: 2);
        var start = Buttons.Primary(card.Node, "Start", 0, 800, 640, 172);
        start.IsDefault = true;
        start.DoOnClick += popup.OnStartBtnClick;
    });

    public static ITemplate Standings => ScreenTemplate.Of<DesertRaceLeaderboardPopup>((popup, background, content) =>
    {
        BuildLanes(popup, background, content);
        var play = Buttons.Primary(content, "Play", 0, ButtonRow, 780, 184, icon: "play")
            .Wide((rect, _) => rect.Below(WideWayOn, WideLastRow, WidePlayWidth, WideLastHeight));
        play.IsDefault = true;
        play.DoOnClick += popup.OnPlayBtnClick;
        // Button and tap line lie in the same place. The popup needs both nodes to show at most
        // one: the button while the race runs, the line once it is lost.
        popup.PlayBtn = play.Node;
        popup.TapToContinueText = TapLine(content, popup.OnTapToContinueClick);
        Buttons.Square(content, "info", 364, FirstRow).InWideRow(2).DoOnClick += popup.OnInfoBtnClicked;
        Buttons.Square(content, "close", 488, FirstRow, kind: ButtonKind.Coral).InWideRow(1).DoOnClick += popup.OnBackBtnClick;
    });

    public static ITemplate AfterLevel => ScreenTemplate.Of<DesertRaceOutroPopup>((popup, background, content) =>
    {
        BuildLanes(popup, background, content);
        // The returned node is not kept, because here the line stays for as long as the popup
        // does.
        TapLine(content, popup.OnTapToContinueClick);
    });

    public static ITemplate Info => ScreenTemplate.Of<DesertRaceInfoPopup>((popup, background, content) => InfoLayout.Build(
        popup, background, content, "Desert Race",
        new InfoCard("Each level is one step for your camel", plate => Surfaces.Art(plate, "camel-idle", 0, 184, 300)),
        new InfoCard("The first three at the finish win a chest", plate => Surfaces.Art(plate, "race-box-1", 0, 184, 270)),
        new InfoCard("The others do not wait: race in one go", plate => Surfaces.Art(plate, "clock", 0, 184, 220, Theme.Style.Colour.Plum))));

    public static ITemplate Reward => ScreenTemplate.Of<DesertRaceRewardGrantPopup>((popup, background, content) =>
    {
        Backdrop.Make(background, Places.Race);
        var light = GrantLayout.Prepare(popup, background, Theme.Style.Scene.RewardDim, ChestMiddle, ChestMiddle);
        GrantLayout.PlaceLight(light, 0, WideChestMiddle);
        // The container has to exist by now, or this line throws. It moves with the chest and the
        // light, so that all three keep one middle in a wide window.
        popup.HighPriorityItemAnimationContainer!.Rect.Wide(0, WideChestMiddle);
        GrantLayout.AddCounters(popup, content);
        popup.RankText = Texts.Centred(content, "", Lettering.Scene(92), 0, 722, 1080).Wide(0, WideRankMiddle);
        popup.RewardBox = Surfaces.Art(content, "race-box-1", 0, ChestMiddle, ChestSize).Wide(0, WideChestMiddle);
        // Delays count from the start: the chest shakes until 0.6 s, then changes its picture and
        // swells to 1.12 and back by 1.0 s. The popup looks up the SpriteStep to set the open
        // chest and to time the sound, and waits for the end of the whole run before the coins
        // fly.
        popup.FeedbackPlayer = popup.RewardBox.Node.Add<FeedbackPlayer>()
            .With(new ShakeStep { Turn = 8, Swings = 3, Duration = 0.6f })
            .With(new SpriteStep { Delay = 0.6f })
            .With(new ScaleStep { Delay = 0.6f, Duration = 0.4f, Course = Curve.ThereAndBack, RemapZero = 1, RemapOne = 1.12f });
        popup.RewardText = GrantLayout.Amount(content, 190, AmountMiddle, 900).Wide(0, WideAmountMiddle);
        var coins = GrantLayout.Coins(content, null, ChestMiddle, ChestSize, AmountMiddle);
        GrantLayout.PlaceCoins(coins, new(0, WideChestMiddle), new(0, WideAmountMiddle));
        // The popup finds the animation by the item's key, so another kind of reward would need an
        // entry of its own.
        popup.AnimDictionary[NumoraInventory.Coins.Value] = coins;
    });

    /// <summary>Where there is no way on beside it, the sentence has the line for itself.</summary>
    public static void PlaceAlone(Node sentence) => PlaceSentence(sentence, 0);

    /// <summary>
    /// Moves the plate only in a wide window: to -356 beside the way on, or to 0 when it stands
    /// alone.
    /// </summary>
    private static void PlaceSentence(Node sentence, float wideX) => sentence.Rect.Wide((rect, _) =>
        rect.Below(wideX, WideLastRow));

    private static void BuildLanes(BaseDesertRaceLeaderboardPopup popup, Node background, Node content)
    {
        Backdrop.Make(background, Places.Race, soft: true);
        Cards.Dim(background, 0);
        popup.TimerText = Plates.TimeFromLeft(content, -540, FirstRow, 88);
        // The text sits in a plate, so its parent has to move. Minus half the frame is the left
        // edge: -800 in a frame of 1600.
        popup.TimerText.Node.Parent!.Rect.Wide((rect, frame) => rect.AnchoredPosition = new(-frame / 2, -TopBarLayout.WideRow));
        Texts.Centred(content, "Desert Race", Lettering.Scene(124), 0, 282, 1080).Wide((rect, _) =>
        {
            rect.Top(0, TopBarLayout.WideRow);
            rect.Scale = WideTitleScale;
        });
        // The sentence is a direct child of this plate, and DesertRaceLeaderboardPopup relies on
        // that when it passes the text's parent to PlaceAlone.
        var plate = Surfaces.Part(content, Parts.Chip with { Radius = 56 }, 0, 461, 880, 150).Node;
        PlaceSentence(plate, WideSentence);
        popup.TargetText = Texts.Centred(plate, "", Lettering.Text(48, Theme.Style.Colour.Porcelain), 0, 75, 760, lines: 2);
        popup.PlayerLane = LaneLayout.MakePlayer(content);
        // Bots take lanes 1 to 4, in that order; the player's lane is made apart from them.
        popup.BotLanes = [.. Enumerable.Range(1, Bots).Select(lane => LaneLayout.MakeBot(content, lane))];
    }

    /// <summary>
    /// Line and tap area hang under one node that fills the content, so switching that node off
    /// hides the words and stops the taps together.
    /// </summary>
    private static Node TapLine(Node content, Action tapped)
    {
        var node = Node.Filling("Tap", content);
        Plates.TapLine(node, "Tap to continue", ButtonRow).Node.Parent!.Rect.Wide((rect, _) =>
            rect.Below(WideWayOn, WideLastRow));
        TapAnywhere.Make(node, "Continue", tapped).IsWayOut = true;
        return node;
    }

    private static void AddRunners(Node picture)
    {
        Surfaces.Art(picture, "camel-idle", -262, 209, 196).Sprite = Camel.Standing(1);
        // The shadows are added before the big camel and the chest, so they lie beneath them. All
        // three end at nearly the same height: 344 + 12 = 356 for a shadow, 213 + 144 = 357 for
        // the camel, 278 + 78 = 356 for the chest.
        var shadow = new OvalPart(new SKColor(0x7A, 0x46, 0x22, 0x70));
        Surfaces.Part(picture, shadow, -23, 344, 183, 24);
        Surfaces.Part(picture, shadow, 250, 344, 183, 24);
        Surfaces.Art(picture, "camel-idle", -23, 213, 288);
        Surfaces.Art(picture, "race-box-1", 250, 278, 156);
    }
}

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
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Race.Popups;

/// <summary>The popups of the desert race. They bring their own landscape with them.</summary>
internal static class DesertRaceLayouts
{
    private const float FirstRow = 108;
    private const float FirstLane = 590;
    private const float LaneStep = 252;
    private const float ButtonRow = 2022;
    private const int Bots = 4;
    private const float StartHeight = 962;
    private const float PictureWidth = 820;
    private const float PictureHeight = 370;
    private const float ChestMiddle = 1130;
    private const float ChestSize = 440;
    private const float AmountMiddle = 1549;

    public static ITemplate Start => ScreenTemplate.Of<DesertRacePopup>((popup, background, content) =>
    {
        Cards.Dim(background);
        var card = Cards.Popup(content, "Desert Race", 1230 - StartHeight / 2, StartHeight, 900);
        card.Close.DoOnClick += popup.OnCloseBtnClick;
        var picture = Surfaces.Part(card.Node, new DesertPart(44), 0, 277, PictureWidth, PictureHeight).Node;
        AddRunners(picture);
        popup.TimerText = Time(picture, 24 - PictureWidth / 2, 44, 68);
        popup.TargetText = Texts.Centred(card.Node, "", Lettering.Text(50), 0, 571, 760, lines: 2);
        var start = Buttons.Primary(card.Node, "Start", 0, 800, 640, 172);
        start.IsDefault = true;
        start.DoOnClick += popup.OnStartBtnClick;
    });

    public static ITemplate Standings => ScreenTemplate.Of<DesertRaceLeaderboardPopup>((popup, background, content) =>
    {
        BuildLanes(popup, background, content);
        var play = Buttons.Primary(content, "Play", 0, ButtonRow, 780, 184, icon: "play");
        play.IsDefault = true;
        play.DoOnClick += popup.OnPlayBtnClick;
        popup.PlayBtn = play.Node;
        popup.TapToContinueText = TapLine(content, popup.OnTapToContinueClick);
        Buttons.Square(content, "info", 364, FirstRow).DoOnClick += popup.OnInfoBtnClicked;
        Buttons.Square(content, "close", 488, FirstRow, kind: ButtonKind.Coral).DoOnClick += popup.OnBackBtnClick;
    });

    public static ITemplate AfterLevel => ScreenTemplate.Of<DesertRaceOutroPopup>((popup, background, content) =>
    {
        BuildLanes(popup, background, content);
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
        GrantLayout.Prepare(popup, background, Theme.Style.Scene.RewardDim, ChestMiddle, ChestMiddle);
        GrantLayout.AddCounters(popup, content);
        popup.RankText = Texts.Centred(content, "", Lettering.Scene(92), 0, 722, 1080);
        popup.RewardBox = Surfaces.Art(content, "race-box-1", 0, ChestMiddle, ChestSize);
        popup.FeedbackPlayer = popup.RewardBox.Node.Add<FeedbackPlayer>()
            .With(new ShakeStep { Turn = 8, Swings = 3, Duration = 0.6f })
            .With(new SpriteStep { Delay = 0.6f })
            .With(new ScaleStep { Delay = 0.6f, Duration = 0.4f, Course = Curve.ThereAndBack, RemapZero = 1, RemapOne = 1.12f });
        popup.RewardText = GrantLayout.Amount(content, 190, AmountMiddle, 900);
        popup.AnimDictionary[NumoraInventory.Coins.Value] = GrantLayout.Coins(content, null, ChestMiddle, ChestSize, AmountMiddle);
    });

    private static void BuildLanes(BaseDesertRaceLeaderboardPopup popup, Node background, Node content)
    {
        Backdrop.Make(background, Places.Race, soft: true);
        Cards.Dim(background, 0);
        popup.TimerText = Time(content, -540, FirstRow, 88);
        Texts.Centred(content, "Desert Race", Lettering.Scene(124), 0, 282, 1080);
        var plate = Surfaces.Part(content, Parts.Chip with { Radius = 56 }, 0, 461, 880, 150).Node;
        popup.TargetText = Texts.Centred(plate, "", Lettering.Text(48, Theme.Style.Colour.Porcelain), 0, 75, 760, lines: 2);
        popup.PlayerLane = LaneLayout.MakePlayer(content, FirstLane);
        popup.BotLanes = [.. Enumerable.Range(1, Bots).Select(lane => LaneLayout.MakeBot(content, FirstLane + lane * LaneStep, lane))];
    }

    private static Node TapLine(Node content, Action tapped)
    {
        var node = Node.Filling("Tap", content);
        Plates.TapLine(node, "Tap to continue", ButtonRow);
        TapAnywhere.Make(node, "Continue", tapped);
        return node;
    }

    private static void AddRunners(Node picture)
    {
        Surfaces.Art(picture, "camel-idle", -262, 209, 196).Sprite = Camel.Standing(1);
        var shadow = new OvalPart(new SKColor(0x7A, 0x46, 0x22, 0x70));
        Surfaces.Part(picture, shadow, -23, 344, 183, 24);
        Surfaces.Part(picture, shadow, 250, 344, 183, 24);
        Surfaces.Art(picture, "camel-idle", -23, 213, 288);
        Surfaces.Art(picture, "race-box-1", 250, 278, 156);
    }

    /// <summary>Grows to the right with its text.</summary>
    private static VelkoText Time(Node parent, float left, float y, float height)
    {
        var text = Plates.Time(parent, left, y, height);
        var chip = text.Node.Parent!.Rect;
        chip.Pivot = new(0, 0.5f);
        chip.AnchoredPosition = new(left, -y);
        return text;
    }
}

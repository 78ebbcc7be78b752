/*
 * Builds the level complete screen, for relax and expert play alike, from one generic template. Of
 * makes the parts from back to front, hands them to the screen and connects the clicks with its
 * methods. Parts get a place on the tall canvas and, through Wide, InColumn or PlaceBeside, a
 * second one for a wide window, where Column divides the width between the ring's side and the
 * column at the right. MakeAnimation comes after the ring because it needs it, and lays the skip
 * area over what was made before.
 */
using Engine.Layout;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Typography;
using Numora.BonusPuzzle;
using Numora.Chapters;
using Numora.Daily;
using Numora.Duels;
using Numora.Grants.Flights;
using Numora.Jigsaw;
using Numora.Leaderboard;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Quests;
using Numora.Race;
using Numora.Screens.Features;
using Numora.Screens.Scenes;
using Numora.Screens.TopBars;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.LevelComplete;

internal static class LevelCompleteLayout
{
    private const float SkipMiddle = 1919;
    /// <summary>
    /// The middle of the row; the bar is made twice as high, 216, so that the row runs through its
    /// centre.
    /// </summary>
    private const float FirstRow = 108;
    private const float CornerX = 488;
    private const float CoinsX = -254;
    /// <summary>
    /// From middle to middle: the profile button stands at 488 - 124 = 364.
    /// </summary>
    private const float BetweenButtons = 124;
    private const float EventsMiddle = 314;
    /// <summary>
    /// From the middle of one event button to the middle of the next, whatever the size of the
    /// buttons.
    /// </summary>
    private const float EventStep = 182;
    private const float EventLabelPadding = 12;

    /// <summary>As many as fit side by side. The quests have a card of their own below, so their button comes last and gives way.</summary>
    private const int PlacesInRow = 6;

    private const float TitleMiddle = 546;
    private const float RingMiddle = 932;
    private const float QuestsTop = 1304;
    private const float QuestsHeight = 560;
    private const float ButtonMiddle = 2065;
    private const float ButtonWidth = 900;
    private const float ButtonHeight = 190;

    /// <summary>Clear of the tab on the banner, which is higher on tablets.</summary>
    private const float BonusPuzzleMiddle = 2230;
    private const float BonusPuzzleWidth = 600;
    private const float BonusPuzzleHeight = 108;

    /// <summary>In a wide window the ring stands at the left, and one column at the right has the rest.</summary>
    private const float WideCoins = 282;
    private const float WideEventsX = 92;
    private const float WideEventsMiddle = 118;
    private const float WideTitleMiddle = 456;
    private const float WideRingMiddle = 866;
    private const float WideSkipMiddle = 1200;
    private const float WideQuestsMiddle = 610;
    private const float WideButtonMiddle = 1030;
    private const float WideBonusPuzzleMiddle = 1201;
    /// <summary>
    /// Kept free of the title beside the column in a wide window.
    /// </summary>
    private const float TitleMargin = 72;
    /// <summary>
    /// The column takes what BesideColumn leaves, up to this width: a frame of 1600 gives 992, a
    /// frame of 2000 gives 1080.
    /// </summary>
    private const float WidestColumn = 1080;
    private const float BesideColumn = 608;

    public static ITemplate Relax => Of<RelaxLevelCompleteScreen>();

    public static ITemplate Expert => Of<ExpertLevelCompleteScreen>();

    /// <summary>
    /// The text starts empty and is for the user of the template to fill. It rises by 90 in 0.9
    /// seconds and fades during the last 0.3, since the delay of 0.6 and the fade end together with
    /// the move.
    /// </summary>
    private static Template<FeedbackPlayer> LadderSteps { get; } = new(() =>
    {
        var node = new Node("Steps");
        node.Rect.Centre(0, 0, 200, 100);
        Texts.Centred(node, "", Lettering.Scene(76), 0, 50, 200).Raw();
        return node.Add(new FeedbackPlayer { PlayOnEnable = true })
            .With(new PositionStep { Space = MoveSpace.Anchored, Relative = true, Destination = new(0, 90, 0), Duration = 0.9f })
            .With(new GroupAlphaStep { RemapZero = 1, RemapOne = 0, Delay = 0.6f, Duration = 0.3f });
    });

    /// <summary>
    /// The two kinds of screen differ only in T; what is set here belongs to their common base, so
    /// a new part needs its property there.
    /// </summary>
    private static ITemplate Of<T>()
        where T : BaseLevelCompleteScreen, new() => ScreenTemplate.Of<T>((screen, background, content) =>
    {
        screen.Backdrop = Backdrop.Make(background, ChaptersProgressManager.ShownIndex);
        screen.TopHud = MakeTopBar(content);
        MakeFeatures(screen, content);
        screen.GratificationText = MakeTitle(content);
        // Made just before the ring, so that it lies behind the ring but over the title and the
        // features. The animation gets it as BehindRing.
        var behindRing = Node.Filling("Air", content);
        var ring = MakeRing(content);
        screen.DailyQuestBox = DailyQuestLayout.Make(content, QuestsTop, QuestsHeight).InColumn(WideQuestsMiddle, QuestsHeight);
        screen.NextLevelButton = Buttons.Primary(content, "Level {0}", 0, ButtonMiddle, ButtonWidth).InColumn(WideButtonMiddle, ButtonHeight);
        screen.NextLevelButton.IsDefault = true;
        screen.NextLevelButton.DoOnClick += screen.OnNextLevelPressed;
        screen.NextBtnFeedbackPlayer = screen.NextLevelButton.Node.Add<FeedbackPlayer>()
            .With(new ScaleStep { RemapZero = 1, RemapOne = 1.06f, Course = Curve.ThereAndBack, Duration = 0.5f, Repeats = 3 });
        // Has the same place as the button for the next level, in both shapes of window, so the
        // two are meant to be shown in turn and not together.
        screen.NextChapterButton = Buttons.Primary(content, "Next chapter", 0, ButtonMiddle, ButtonWidth).InColumn(WideButtonMiddle, ButtonHeight);
        screen.NextChapterButton.IsDefault = true;
        screen.NextChapterButton.DoOnClick += screen.OnNextChapterPressed;
        screen.BonusPuzzleButton = ExtendedButtonLayout.AfterLevel(content, BonusPuzzleMiddle, BonusPuzzleWidth, BonusPuzzleHeight)
            .InColumn(WideBonusPuzzleMiddle, BonusPuzzleHeight);
        // Comes after the other parts, so that the skip area made in it lies over them; the two
        // calls below then lift the ways on above that area.
        screen.BaseLevelCompleteAnimController = MakeAnimation(screen, content, ring, behindRing);
        // The way on looks ready from the start, so it is: no other tap covers it.
        screen.NextLevelButton.Node.SetLast();
        screen.NextChapterButton.Node.SetLast();
    });

    private static ScreenTopHud MakeTopBar(Node content)
    {
        var bar = new Node("TopBar", content);
        bar.Rect.TopStrip(0, 2 * FirstRow);
        var back = Buttons.Square(bar, "back", -CornerX, FirstRow).InWideRow(-1);
        var coins = TopBarLayout.Coins(bar, CoinsX, FirstRow).WideLeft(WideCoins, TopBarLayout.WideRow);
        var profile = Buttons.Square(bar, "profile", CornerX - BetweenButtons, FirstRow).InWideRow(2);
        var settings = Buttons.Square(bar, "settings", CornerX, FirstRow).InWideRow(1);
        // The hud takes the finished buttons when it is made, so the clicks can be connected with
        // its methods only afterwards.
        var hud = bar.Add(new ScreenTopHud { BackButton = back, CurrencyElement = coins, Buttons = [profile, settings] });
        foreach (var button in new[] { back, profile, settings })
            button.Face().StaysLit = true;
        back.DoOnClick += hud.OnBackButtonPressed;
        coins.VelkoButton.DoOnClick += hud.OnCurrencyButtonPressed;
        profile.DoOnClick += hud.ProfileButtonClicked;
        settings.DoOnClick += hud.SettingsButtonClicked;
        return hud;
    }

    private static void MakeFeatures(BaseLevelCompleteScreen screen, Node content)
    {
        var row = new Node("Events", content);
        row.Rect.Top(0, EventsMiddle, Theme.Style.Canvas.Width, EventButtons.Size).Wide(WideEventsX, WideEventsMiddle);
        // The group counts its spacing from edge to edge, so the button's size is taken off the
        // step between the middles.
        row.Add<HorizontalGroup>(group => (group.Spacing, group.ChildAlignment) = (EventStep - EventButtons.Size, Alignment.MiddleCentre));
        screen.LeaderBoardButton = LeaderBoardButton.Make(row);
        var daily = DailyChallengeButton.Make(row);
        var duels = BattleModeButton.Make(row);
        var race = DesertRaceButton.Make(row);
        screen.JigsawButton = JigsawButton.Make(row);
        screen.VureRivuroButton = VureRivuroButton.Make(row);
        // The same order as the one in which the buttons are made in the row. The quest button has
        // to stay last, since it is the one to give way when places are short.
        screen.Features = row.Add(new FeatureButtons
        {
            All =
            [
                screen.LeaderBoardButton, daily, duels, race, screen.JigsawButton, screen.VureRivuroButton,
                DailyQuestButton.Make(row),
            ],
        });
        // The number of places depends on the window, so it is set again with its shape and not
        // just once here.
        row.Add(new ShapeFollower { Follow = stage => screen.Features.Places = PlacesIn(stage) });
        // Their labels stand side by side.
        foreach (var button in screen.Features.All)
        {
            // A label may be 182 - 12 = 170 wide at most, which leaves a gap of 12 between two
            // full labels whose buttons are one step apart.
            var plate = button.Look.Label.Node.Parent!.Get<HugText>()!;
            (plate.Padding, plate.MaxWidth) = (EventLabelPadding, EventStep - EventLabelPadding);
            button.Look.Label.Node.Rect.Fill(left: EventLabelPadding, right: EventLabelPadding);
        }

        // Both clicks forbid the tutorials of this screen.
        screen.LeaderBoardButton.Look.Button.DoOnClick += screen.ForbidTutorials;
        race.Look.Button.DoOnClick += screen.ForbidTutorials;
    }

    /// <summary>In a wide window the events share the first row with coins and buttons.</summary>
    private static int PlacesIn(Stage stage) => !stage.IsWide ? PlacesInRow : stage.Size.X switch { < 1900 => 4, < 2120 => 5, _ => 7 };

    /// <summary>Where one line is too narrow it has two, and grows upwards.</summary>
    private static VelkoText MakeTitle(Node content)
    {
        var lettering = Lettering.Scene(118);
        var title = Texts.Centred(content, "Level complete!", lettering, 0, TitleMiddle, 1080);
        // Taken while the title still has its height of one line, before Wide doubles it.
        var line = title.Node.Rect.Height;
        // The room is two lines high, and its middle is moved up by half a line, so that its lower
        // edge stays where that of a single line would be. With a line of 140 the middle is 456 -
        // 70 = 386 and the room goes from 246 to 526, just as a single line around 456 ends at
        // 526.
        title.Wide((rect, frame) => rect.Below(
            -Column(frame) / 2, WideTitleMiddle - line / 2, Math.Min(1080, frame - Column(frame) - TitleMargin), 2 * line));
        // Bottom alignment puts a title of one line into the lower half of the double room; the
        // tall canvas needs neither this nor the wrapping.
        title.Node.Add(new ShapeFollower
        {
            Follow = stage => (title.Wrap, title.VerticalAlign) = (stage.IsWide, stage.IsWide ? VerticalAlign.Bottom : VerticalAlign.Middle),
        });
        return title;
    }

    /// <summary>Its width, at the frame's right edge.</summary>
    private static float Column(float frame) => Math.Min(frame - BesideColumn, WidestColumn);

    /// <summary>
    /// Half of what the column leaves free is the way from the frame's middle to the column's. In a
    /// frame of 2000 the column is 1080 wide and its middle is at 460, so it ends at 1000, the
    /// right edge.
    /// </summary>
    private static T InColumn<T>(this T part, float y, float height)
        where T : Component => part.Wide((rect, frame) => rect.Below((frame - Column(frame)) / 2, y, Column(frame), height));

    /// <summary>
    /// The room at the left of the column has its middle half a column left of the frame's: at -540
    /// for a column of 1080. The size of the part stays as it is.
    /// </summary>
    private static void PlaceBeside(Node part, float y) =>
        part.Rect.Wide((rect, frame) => rect.Below(-Column(frame) / 2, y));

    private static Ring MakeRing(Node content)
    {
        var ring = Rings.Chapter(content, 0, RingMiddle);
        PlaceBeside(ring.Node, WideRingMiddle);
        // Counting takes as long as the ring's filling, so number and ring stay in step when they
        // start together.
        ring.Count.Node.Add<FeedbackPlayer>().With(new CountStep { Duration = Theme.Style.Motion.RingFill });
        return ring;
    }

    private static BaseLevelCompleteAnimController MakeAnimation(BaseLevelCompleteScreen screen, Node content, Ring ring, Node behindRing)
    {
        // The controller is made only below and reaches the screen when this method has returned.
        // The click therefore looks it up on the screen each time; taking it here would give
        // nothing yet.
        var skip = TapAnywhere.Make(content, "TapToSkip", () => screen.BaseLevelCompleteAnimController.OnTapToSkipPressed()).Node;
        PlaceBeside(Plates.Chip(skip, "Tap to skip", 0, SkipMiddle).Node.Parent!, WideSkipMiddle);
        return content.Add(new BaseLevelCompleteAnimController
        {
            Ring = ring,
            BehindRing = behindRing,
            TapToSkip = skip,
            CoinFlyingRewardParticleTemplate = FlightLayouts.Particle("coin", 84),
            ChapterProgressFlyingRewardParticleTemplate = FlightLayouts.Particle("chapter-token", 84, isCoin: false),
            LeaderboardRewardParticleTemplate = FlightLayouts.Particle("star", 84, isCoin: false),
            JigsawRewardParticleTemplate = FlightLayouts.Particle("jigsaw", 84, isCoin: false),
            VureRivuroRewardAnim = LadderSteps,
            RewardsAnimStartPoint = Point(content, RingMiddle, WideRingMiddle),
            ChapProgAnimStartPoint = Point(content, TitleMiddle, WideTitleMiddle),
            ChapProgEndParticle = SparkleBurst.Large(ring.Node),
            RingSwell = ring.Node.Add<FeedbackPlayer>()
                .With(new ScaleStep { RemapZero = 1, RemapOne = 1.08f, Course = Curve.ThereAndBack, Duration = 0.5f }),
        });
    }

    /// <summary>
    /// A node without size that only marks where flying rewards start. It gets the same heights as
    /// the ring or the title, so the start follows them into the wide layout; who moves one of them
    /// moves the point through the shared constant.
    /// </summary>
    private static Node Point(Node content, float y, float wideY)
    {
        var point = new Node("Point", content);
        point.Rect.Top(0, y, 0, 0);
        PlaceBeside(point, wideY);
        return point;
    }
}

/*
 * Builds the node tree of the home screen and hands its parts to HomeScreen. Template runs Build,
 * which sets the backdrop, the wordmark, two columns of event buttons and the play buttons, then
 * the top bar. BuildPlayButtons is a template of its own, so that HomeScreen can create a fresh
 * pair when it opens again. Places are given for a narrow window first, and a Wide rule beside
 * them replaces these in a wide one.
 */
using Engine.Layout;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.BonusPuzzle;
using Numora.Chapters;
using Numora.CrossPromotion;
using Numora.Daily;
using Numora.Jigsaw;
using Numora.Leaderboard;
using Numora.Look.Widgets;
using Numora.Quests;
using Numora.Race;
using Numora.Screens.Features;
using Numora.Screens.TopBars;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Home;

/// <summary>The home screen: the name of the game, live features at both sides, the two play buttons below.</summary>
internal static class HomeLayout
{
    public const float WordmarkY = 400;
    public const float WordmarkWidth = 760;

    /// <summary>
    /// Distance of a column's centre from the middle of the window; Column multiplies it by -1 for
    /// the left and 1 for the right.
    /// </summary>
    private const float ColumnX = 456;
    private const float ColumnTop = 628;
    private const float ColumnHeight = 1152;

    /// <summary>Four keep clear of the play buttons, also while a banner lifts these.</summary>
    private const float ColumnSpacing = 62;
    private const int PlacesInColumn = 4;

    /// <summary>Above the lower edge: with a banner they move up.</summary>
    private const float RelaxY = 704;
    private const float ExpertY = 480;
    private const float PlayWidth = 780;
    private const float RelaxHeight = 190;
    private const float ExpertHeight = 184;

    public const float WideWordmarkY = 376;
    public const float WideWordmarkWidth = 1080;
    public const float WideWordmarkHeight = 370;
    private const float WideColumnX = 84;
    private const float WideColumnTop = 212;
    private const float WidePlayY = 328;
    private const float WidePlayWidth = 680;

    /// <summary>Between the middle and a play button; between the middle and the events, where the window is narrow.</summary>
    private const float WidePlayGap = 24;
    /// <summary>
    /// Kept free in each half of the window. As the play button starts 24 from the middle, 200
    /// remain between it and the window's side when this limit applies.
    /// </summary>
    private const float WideEvents = 224;

    public static ITemplate Template => ScreenTemplate.Of<HomeScreen>(Build, keepInMemory: true);

    private static void Build(HomeScreen screen, Node background, Node content)
    {
        screen.Backdrop = Backdrop.Make(background, ChaptersProgressManager.ShownIndex);
        var shown = TopBarLayout.HideableContent(content);
        Surfaces.Art(shown, "wordmark", 0, WordmarkY, WordmarkWidth, 260)
            .Node.Rect.Wide(0, WideWordmarkY, WideWordmarkWidth, WideWordmarkHeight);
        var (left, right) = (Column(shown, -1), Column(shown, 1));
        // The Make calls run in the order of this list, which is therefore also the order of the
        // buttons within a column. Five go to the left and three to the right. The component sits
        // on the content itself, while its buttons stand in the hideable part.
        screen.Features = content.Add(new FeatureButtons
        {
            Places = PlacesInColumn,
            All =
            [
                DlrButton.Make(left), LeaderBoardButton.Make(left), DesertRaceButton.Make(left), JigsawButton.Make(right),
                AdwallButton.Make(left), BonusPuzzleButton.Make(right), VureRivuroButton.Make(right),
                DailyQuestButton.Make(left),
            ],
        });
        screen.Developers = DeveloperCorner.Make(shown, screen);
        screen.ButtonsContainer = Node.Filling("PlayButtons", shown);
        screen.LevelModeButtonsTemplate = new Template<LevelModeButtonsParent>(BuildPlayButtons);
        // Made here from the same template that serves later openings; HomeScreen takes this pair
        // first.
        screen.FirstLevelModeButtons = screen.LevelModeButtonsTemplate.Create(screen.ButtonsContainer);
        screen.TopHud = TopBarLayout.Menu(content, shown);
    }

    /// <summary>A hidden button leaves no gap. The quests come last on the left: after each level they have a card of their own.</summary>
    private static Node Column(Node parent, int side)
    {
        var column = new Node("Events", parent);
        // Top is given the centre of the column, hence half the height: 628 + 576 = 1204. In a
        // wide window the column keeps 84 from the side instead of a fixed distance from the
        // middle: a frame of 2400 puts it at 1116.
        column.Rect.Top(side * ColumnX, ColumnTop + ColumnHeight / 2, EventButtons.Size, ColumnHeight)
            .Wide((rect, frame) => rect.Top(side * (frame / 2 - WideColumnX), WideColumnTop + ColumnHeight / 2, EventButtons.Size, ColumnHeight));
        column.Add<VerticalGroup>(group => group.Spacing = ColumnSpacing);
        return column;
    }

    /// <summary>
    /// The component is added after both buttons, since it needs their labels and pulses. The {0}
    /// in the labels is filled by its Initialize.
    /// </summary>
    private static LevelModeButtonsParent BuildPlayButtons()
    {
        var node = Node.Filling("LevelModeButtons");
        var relax = Buttons.Primary(node, "Relax Level {0}", 0, 0, PlayWidth, RelaxHeight);
        relax.Node.Rect.Bottom(0, RelaxY, PlayWidth, RelaxHeight).Wide((rect, frame) => PlaceBeside(rect, frame, -1));
        relax.IsDefault = true;
        relax.Node.Add<Breath>();
        var expert = Buttons.Expert(node, "Expert Level {0}", 0, 0, PlayWidth, ExpertHeight);
        // Expert is 184 high here, but PlaceBeside gives both buttons the height of Relax, so that
        // they match side by side.
        expert.Node.Rect.Bottom(0, ExpertY, PlayWidth, ExpertHeight).Wide((rect, frame) => PlaceBeside(rect, frame, 1));
        var buttons = node.Add(new LevelModeButtonsParent
        {
            RelaxBtnText = relax.Label(),
            ExpertBtnText = expert.Label(),
            TextSize = relax.Label().FontSize,
            RelaxFeedbackPlayer = Pulse(relax),
            ExpertFeedbackPlayer = Pulse(expert),
        });
        // The width of the buttons changes with the window, so the common text size is worked out
        // again for a new shape.
        node.Add(new ShapeFollower { Follow = _ => buttons.ShareTextSize() });
        relax.DoOnClick += buttons.OnRelaxBtnClicked;
        expert.DoOnClick += buttons.OnExpertBtnClicked;
        return buttons;
    }

    /// <summary>In a wide window the play buttons stand side by side, between the events.</summary>
    private static void PlaceBeside(Rect2D rect, float frame, int side)
    {
        // Full width from a frame of 1808 on, since 1808 / 2 - 224 = 680. A frame of 1600 gives
        // 576, with the centre at 24 + 288 = 312 from the middle.
        var width = Math.Min(WidePlayWidth, frame / 2 - WideEvents);
        rect.Bottom(side * (WidePlayGap + width / 2), WidePlayY, width, RelaxHeight);
    }

    /// <summary>
    /// Scales the content of the face, not the button's node, on which Relax has its Breath; the
    /// two motions thus have different targets.
    /// </summary>
    private static FeedbackPlayer Pulse(VelkoButton button) => button.Node.Add<FeedbackPlayer>()
        .With(new ScaleStep { Target = button.Face().Content, Duration = 0.5f, Course = Curve.ThereAndBack, RemapZero = 1, RemapOne = 1.1f, Repeats = 3 });
}

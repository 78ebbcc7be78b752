using Engine.Layout;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Home.Events;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Home;

/// <summary>The home screen: the name of the game, live features at both sides, the two play buttons below.</summary>
internal static class HomeLayout
{
    public const float WordmarkY = 400;
    public const float WordmarkWidth = 760;

    private const float ColumnX = 456;
    private const float ColumnTop = 628;
    private const float ColumnHeight = 1152;
    private const float ColumnSpacing = 78;
    private const float RelaxY = 1852;
    private const float ExpertY = 2076;
    private const float ExpertHeight = 184;

    public static ITemplate Template => ScreenTemplate.Of<HomeScreen>(Build, keepInMemory: true);

    private static void Build(HomeScreen screen, Node background, Node content)
    {
        screen.Backdrop = Backdrop.Make(background, 0);
        var shown = TopBarLayout.HideableContent(content);
        Surfaces.Art(shown, "wordmark", 0, WordmarkY, WordmarkWidth, 260);
        var left = Column(shown, -ColumnX);
        screen.DlrButton = EventButtonLayouts.DailyReward(left);
        screen.LeaderBoardButton = EventButtonLayouts.Leaderboard(left);
        screen.DesertRaceButton = EventButtonLayouts.DesertRace(left);
        screen.AdwallButton = EventButtonLayouts.OtherGames(left);
        var right = Column(shown, ColumnX);
        screen.JigsawButton = EventButtonLayouts.Jigsaw(right);
        screen.BonusPuzzleBtn = EventButtonLayouts.BonusPuzzle(right);
        screen.VureRivuroButton = EventButtonLayouts.Ladder(right);
        screen.Developers = DeveloperCorner.Make(shown, screen);
        screen.ButtonsContainer = Node.Filling("PlayButtons", shown);
        screen.LevelModeButtonsTemplate = new Template<LevelModeButtonsParent>(BuildPlayButtons);
        screen.TopHud = TopBarLayout.Menu(content, shown);
    }

    /// <summary>A hidden button leaves no gap.</summary>
    private static Node Column(Node parent, float x)
    {
        var column = new Node("Events", parent);
        column.Rect.Top(x, ColumnTop + ColumnHeight / 2, EventButtons.Size, ColumnHeight);
        column.Add<VerticalGroup>(group => group.Spacing = ColumnSpacing);
        return column;
    }

    private static LevelModeButtonsParent BuildPlayButtons()
    {
        var node = Node.Filling("LevelModeButtons");
        var relax = Buttons.Primary(node, "Relax Level {0}", 0, RelaxY);
        relax.IsDefault = true;
        relax.Node.Add<Breath>();
        var expert = Buttons.Expert(node, "Expert Level {0}", 0, ExpertY, height: ExpertHeight);
        var buttons = node.Add(new LevelModeButtonsParent
        {
            RelaxBtnText = relax.Label(),
            ExpertBtnText = expert.Label(),
            RelaxFeedbackPlayer = Pulse(relax),
            ExpertFeedbackPlayer = Pulse(expert),
        });
        relax.DoOnClick += buttons.OnRelaxBtnClicked;
        expert.DoOnClick += buttons.OnExpertBtnClicked;
        return buttons;
    }

    private static FeedbackPlayer Pulse(VelkoButton button) => button.Node.Add<FeedbackPlayer>()
        .With(new ScaleStep { Target = button.Face().Content, Duration = 0.5f, Course = Curve.ThereAndBack, RemapZero = 1, RemapOne = 1.1f, Repeats = 3 });
}

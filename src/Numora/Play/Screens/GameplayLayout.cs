using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Widgets;
using Numora.Board;
using Numora.Chapters;
using Numora.Grants.Flights;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Play.Bubbles;
using Numora.Play.Hud;
using Numora.Screens.TopBars;
using Tolvane.Screens;

namespace Numora.Play.Screens;

/// <summary>How the level screens are built. The rows above the board are as wide as the board; wider windows show more landscape.</summary>
internal static class GameplayLayout
{
    private const float FrameWidth = 1179;
    private const float SideMargin = 49.5f;
    private const float FirstRow = 108;
    private const float SecondRow = 248;
    private const float TitleWidth = 560;
    private const float BackSize = 112;
    private const float FrameRateRise = 24;
    private const float CheatsGap = 24;
    private const float InfoSize = 88;
    private const float CoinsWidth = 250;
    private const float StarsWidth = 190;
    private const float StarSize = 68;
    private const float ChipHeight = 76;

    public static ITemplate Mode => ScreenTemplate.Of<ModeGameplayScreen>((screen, background, content) =>
    {
        var header = Build(screen, background, content, screen.OnBackButtonClick);
        var info = Node.Filling("LevelInfo", header);
        var stars = MakeStars(content);
        screen.UiManager = header.Add(new GameplayUIManager
        {
            LevelInfo = info,
            GamePlayTopHud = screen.GamePlayTopHud,
            Difficulty = DifficultyChip.Make(info, SideMargin, SecondRow),
            LbStarsCount = stars,
        });
        screen.IntroToaster = WordLayouts.Intro(content);
        screen.OutroTextView = WordLayouts.Outro(content, stars.Node.Parent!);
        screen.TouchAvoider.SetLast();
    });

    public static ITemplate DailyChallenge => ScreenTemplate.Of<DailyChallengeGameplayScreen>((screen, background, content) =>
    {
        var header = Build(screen, background, content, () => screen.GamePlayTopHud.OnBackButtonPressed());
        screen.UiManager = header.Add(new DailyChallengeUIManager
        {
            LevelInfo = Node.Filling("LevelInfo", header),
            GamePlayTopHud = screen.GamePlayTopHud,
        });
        var info = Buttons.Square(header, "info", SideMargin + BackSize / 2 - FrameWidth / 2, SecondRow, InfoSize);
        info.DoOnClick += () => screen.Press(screen.UiManager.InfoButtonClicked);
        screen.TouchAvoider.SetLast();
    });

    /// <summary>Answers the part above the board.</summary>
    private static Node Build(BaseGameplayScreen screen, Node background, Node content, Action goBack)
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        var header = Node.Filling("Header", content);
        header.Rect.Top(0, SecondRow, FrameWidth, 2 * SecondRow);
        screen.GamePlayTopHud = MakeTopBar(screen, header, goBack);
        var controls = Node.Filling("Controls", content);
        controls.Rect.Top(0, ControlsLayout.Middle, FrameWidth, ControlsLayout.Height);
        screen.GamePlayReferencesProvider = BoardTemplate.Place(content);
        screen.GamePlayReferencesProvider.W2EBubble = BubbleLayout.Template;
        ControlsLayout.Build(screen, controls, content);
        screen.SolvedView = content.Add(new SolvedView
        {
            Leaving = [Fading(header), Fading(controls), Fading(screen.GamePlayReferencesProvider.RackTray.Sockets)],
        });
        screen.TouchAvoider = Node.Filling("TouchAvoider", content);
        screen.TouchAvoider.Add<InputBlocker>();
        return header;
    }

    private static GamePlayTopHud MakeTopBar(BaseGameplayScreen screen, Node header, Action goBack)
    {
        var back = Buttons.Square(header, "back", SideMargin + BackSize / 2 - FrameWidth / 2, FirstRow, BackSize);
        back.DoOnClick += () => screen.Press(goBack);
        var title = Texts.Centred(header, "", Lettering.Scene(Theme.Style.Type.Size.Header), 0, FirstRow, TitleWidth);
        title.Node.Name = "Title";
        var coins = TopBarLayout.Coins(header, FrameWidth / 2 - SideMargin - CoinsWidth / 2, FirstRow, plus: false);
        var cheats = CheatsButton.Make(header, () => screen.PressWithBoard(screen.CheatsBtn));
        cheats.Rect.Top(SideMargin + BackSize + CheatsGap + CheatsButton.Size / 2 - FrameWidth / 2, FirstRow, CheatsButton.Size, CheatsButton.Size);
        FrameRate.Make(cheats, 0, -FrameRateRise);
        var bar = header.Add(new GamePlayTopHud
        {
            CheatsPopup = cheats,
            HeaderText = title,
            BackButton = back,
            CurrencyElement = coins,
        });
        coins.VelkoButton.DoOnClick += () => screen.Press(bar.OnCurrencyButtonPressed);
        return bar;
    }

    /// <summary>Stays when the rest of the header goes: the stars of the level fly from here.</summary>
    private static LeaderboardStarsCount MakeStars(Node content)
    {
        var chip = Surfaces.Part(content, Parts.Chip, FrameWidth / 2 - SideMargin - StarsWidth / 2, SecondRow, StarsWidth, ChipHeight).Node;
        chip.Name = "Stars";
        chip.SetFirst();
        Surfaces.Art(chip, "star", StarSize / 2 + 9 - StarsWidth / 2, ChipHeight / 2, StarSize);
        var count = Texts.Centred(chip, "", Lettering.Count(42), 30, ChipHeight / 2, 100).Raw();
        return count.Node.Add(new LeaderboardStarsCount
        {
            FeedbackPlayer = count.Node.Add<FeedbackPlayer>().With(new CountStep { Duration = 0.3f }),
        });
    }

    private static CanvasGroup Fading(Node node) => node.Add<CanvasGroup>(group => group.Enabled = false);
}

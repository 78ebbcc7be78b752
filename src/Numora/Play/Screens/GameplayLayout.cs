/*
 * Lays out a level screen in its content node and fills the properties through which the screen
 * later reaches its parts, so Build has to run before the screen is initialized. It places the
 * header, then the board, then the controls that depend on the board, and last the cover that
 * blocks touches. The order of the children also decides what lies over what. The caller gets the
 * header back and can add its own rows there.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using Numora.Board;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;

namespace Numora.Play.Screens;

/// <summary>What all level screens have in common. The rows above the board are as wide as the board; wider windows show more landscape.</summary>
internal static class GameplayLayout
{
    public const float SecondRow = 248;
    public const float BackSize = 112;

    private const float FirstRow = 108;
    private const float TitleWidth = 560;
    private const float FrameRateRise = 24;
    private const float CheatsGap = 24;
    private const float CoinsWidth = 250;

    /// <summary>The title begins a little inside the column and leaves the coins their place.</summary>
    private const float WideTitleInset = 8;
    private const float WideTitleAside = 290;

    public static float FrameWidth => Theme.Style.Canvas.Width;

    public static float SideMargin => Theme.Style.Canvas.Margin;

    /// <summary>
    /// Answers the part above the board. Whatever the kind of play adds to the content afterwards belongs below
    /// <see cref="BaseGameplayScreen.TouchAvoider"/>, which is to be moved to the end again.
    /// </summary>
    /// <param name="goBack">What the button in the upper corner does.</param>
    public static Node Build(BaseGameplayScreen screen, Node content, Action goBack, LevelPlan? plan = null)
    {
        plan ??= new LevelPlan();
        var header = Node.Filling("Header", content);
        // Outside wide windows the header is a band from the top down to 496, with the second row
        // in its middle. In a wide one it fills the content, so that its parts can be placed
        // against the whole window.
        header.Rect.Top(0, SecondRow, FrameWidth, 2 * SecondRow).Wide((rect, _) => rect.Fill());
        screen.GamePlayTopHud = MakeTopBar(screen, header, goBack);
        var controls = Node.Filling("Controls", content);
        controls.Rect.Top(0, plan.ControlsMiddle, FrameWidth, ControlsLayout.Height).Wide((rect, _) => rect.Fill());
        screen.GamePlayReferencesProvider = BoardTemplate.Place(content, plan.BoardTop, plan.BoardBottom);
        // Comes after the board, since the selection bar reads its references and, as a later
        // child of the content, lies over it.
        ControlsLayout.Build(screen, controls, content, plan);
        var board = screen.GamePlayReferencesProvider;
        // Where the plan keeps the tray only its sockets fade; otherwise the whole rack goes,
        // along with header and controls.
        screen.SolvedView = content.Add(new SolvedView
        {
            Leaving = [Fading(header), Fading(controls), Fading(plan.KeepsTray ? board.RackTray.Sockets : board.RackRectNode)],
        });
        // Added last so that it covers all that is built here. The screen's Initialize switches it
        // off.
        screen.TouchAvoider = Node.Filling("TouchAvoider", content);
        screen.TouchAvoider.Add<InputBlocker>();
        return header;
    }

    private static GamePlayTopHud MakeTopBar(BaseGameplayScreen screen, Node header, Action goBack)
    {
        var back = Buttons.Square(header, "back", SideMargin + BackSize / 2 - FrameWidth / 2, FirstRow, BackSize)
            .WideLeft(WideLevel.RailX, WideLevel.FirstRow);
        back.DoOnClick += () => screen.Press(goBack);
        // In a wide column of 1000 the title is 702 wide around -141, so it runs from -492 to 210:
        // 8 inside the left edge, with 290 left for the coins.
        var title = Texts.Centred(header, "", Lettering.Scene(Theme.Style.Type.Size.Header), 0, FirstRow, TitleWidth)
            .Wide((rect, frame) => rect.Top(
                WideLevel.ColumnX(frame) + (WideTitleInset - WideTitleAside) / 2, WideLevel.FirstRow, WideLevel.Column - WideTitleAside - WideTitleInset, rect.SizeDelta.Y));
        title.Node.Name = "Title";
        title.Node.Add(new ShapeFollower { Follow = stage => title.Align = stage.IsWide ? HorizontalAlign.Left : HorizontalAlign.Centre });
        var coins = TopBarLayout.Coins(header, FrameWidth / 2 - SideMargin - CoinsWidth / 2, FirstRow, plus: false)
            .WideRight(-CoinsWidth / 2, WideLevel.FirstRow);
        // The tools are opened with the screen's board, so a press is dropped until there is one.
        var cheats = CheatsButton.Make(header, () => screen.PressWithBoard(screen.CheatsBtn));
        cheats.Rect.Top(SideMargin + BackSize + CheatsGap + CheatsButton.Size / 2 - FrameWidth / 2, FirstRow, CheatsButton.Size, CheatsButton.Size)
            .WideLeft(BackSize + CheatsGap + CheatsButton.Size / 2, WideLevel.FirstRow);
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

    /// <summary>
    /// The group is added switched off and has no effect on its node until it is enabled.
    /// </summary>
    private static CanvasGroup Fading(Node node) => node.Add<CanvasGroup>(group => group.Enabled = false);
}

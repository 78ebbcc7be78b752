/*
 * Builds the nodes of the duel screen and hands its parts to BattleModeGameplayScreen. Template
 * starts with the shared gameplay layout, puts clock and both sides into its header, and adds the
 * overlays for countdown and end to the content. Display and end view each get a pair of DuelSide
 * of their own, so the end can show the score while the display fades. The overlays start
 * inactive.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Board;
using Numora.Duels.Widgets;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Play.Screens;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Duels.Match;

/// <summary>A board in the evening mountains, with both sides above it; over all of that its start and its end.</summary>
internal static class DuelBoardLayout
{
    private const float ControlsMiddle = 2190;
    /// <summary>
    /// Rows count downwards, so this lifts the controls by 30 while a banner is shown.
    /// </summary>
    private const float ControlsAboveBanner = 2160;
    private const float FirstRow = 108;
    private const float SidesRow = 318;
    private const float EndRow = 1138;
    private const float FigureRow = 712;
    private const float Beyond = 3000;
    private const float ClockWidth = 320;
    private const float ClockHeight = 110;

    public static ITemplate Template => ScreenTemplate.Of<BattleModeGameplayScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, Places.Duels, soft: true);
        var header = GameplayLayout.Build(screen, content, screen.OnBackButtonClick, new LevelPlan
        {
            BoardTop = 470,
            BoardBottom = 2016,
            // The price below a helper stays clear of the tab on the banner.
            ControlsMiddle = DependencyProvider.Get<GameCallbacksHandler>().BannerState ? ControlsAboveBanner : ControlsMiddle,
            Buttons = [LevelButton.Undo, LevelButton.Reset],
        });
        screen.GamePlayTopHud.HeaderText.Node.SetActive(false);
        // Both sides hang under one node, passed on as LevelInfo, so that the end view can fade
        // them together.
        var sides = Node.Filling("Sides", header);
        screen.UiManager = header.Add(new BattleModeUIManager
        {
            LevelInfo = sides,
            GamePlayTopHud = screen.GamePlayTopHud,
            TimerText = MakeClock(header),
            Player = DuelSide.Make(sides, isPlayer: true, SidesRow).InColumn(),
            Opponent = DuelSide.Make(sides, isPlayer: false, SidesRow).InColumn(),
            Countdown = MakeCountdown(content),
        });
        screen.BattleModeGameEndUiManager = MakeEnd(content);
        // Comes after all other parts are added, as a later one would take the last place. The
        // screen turns it on during the countdown to hold back input.
        screen.TouchAvoider.SetLast();
    });

    private static VelkoText MakeClock(Node header)
    {
        // Adding half the clock's width puts the plate's left edge, not its middle, on the line of
        // the column: for a frame of 2000 the middle is at 1160 less Column, the edge at 1000 less
        // Column.
        var plate = Surfaces.Part(header, Parts.Plaque, 0, FirstRow, ClockWidth, ClockHeight)
            .Wide((rect, frame) => rect.Top((frame + ClockWidth) / 2 - WideLevel.Column, WideLevel.FirstRow, ClockWidth, ClockHeight)).Node;
        plate.Name = "Time";
        Surfaces.Art(plate, "clock", -104, 50, 70, Theme.Style.Colour.Porcelain);
        return Texts.Centred(plate, "", Lettering.Count(64), 34, 50, 200).Raw();
    }

    private static DuelCountdown MakeCountdown(Node content)
    {
        var overlay = MakeOverlay("Countdown", content, 0.66f);
        var figure = Texts.Centred(overlay, "", Lettering.Scene(460, Theme.Style.Colour.HoneyLight) with { EvenFigures = true }, 0, FigureRow, 1100)
            .Wide((rect, _) => rect.Below(0, WideRoom.Middle));
        figure.OutlineWidth = 0.15f;
        // Two groups, so that the figure can fade by itself within the fade of the whole overlay.
        return overlay.Add(new DuelCountdown { Figure = figure, FigureGroup = figure.Node.Add<CanvasGroup>(), Veil = overlay.Add<CanvasGroup>() });
    }

    private static BattleModeGameEndUiManager MakeEnd(Node content)
    {
        var overlay = MakeOverlay("End", content, 0.62f);
        // The scores get a node and group of their own because they appear after the veil. The
        // ribbon is later added to the overlay itself, beside them.
        var scores = Node.Filling("Scores", overlay);
        return overlay.Add(new BattleModeGameEndUiManager
        {
            Veil = overlay.Add<CanvasGroup>(),
            ScoreCanvasGroup = scores.Add<CanvasGroup>(),
            Player = InMiddle(DuelSide.Make(scores, isPlayer: true, EndRow)),
            Opponent = InMiddle(DuelSide.Make(scores, isPlayer: false, EndRow)),
        });
    }

    /// <summary>
    /// Keeps the horizontal place that DuelSide.Make has given and changes only row and size in a
    /// wide window. FlyIn takes the result as the place to land.
    /// </summary>
    private static DuelSide InMiddle(DuelSide side) =>
        side.Wide((rect, _) => rect.Below(rect.AnchoredPosition.X, WideRoom.Middle, DuelSide.Width, DuelSide.Height));

    private static Node MakeOverlay(string name, Node content, float opacity)
    {
        var overlay = Node.Filling(name, content);
        // Negative insets let the dimming reach 3000 past each edge, so that it also covers what
        // lies outside the content.
        Cards.Dim(overlay, opacity).Node.Rect.Fill(-Beyond, -Beyond, -Beyond, -Beyond);
        // Hidden until needed; the end overlay is turned on by BattleModeGameEndUiManager.Show.
        overlay.SetActive(false);
        return overlay;
    }
}

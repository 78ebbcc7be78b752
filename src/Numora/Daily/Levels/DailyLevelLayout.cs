/*
 * Builds the node tree of a daily challenge: the backdrop, then the shared gameplay header with a
 * plan that keeps no tray, then the UI manager and the info button, both hung on that header. The
 * manager is stored on the screen while the tree is built, and a click on the info button reads it
 * from there.
 */
using Engine.Scene;
using Numora.Board;
using Numora.Chapters;
using Numora.Look.Widgets;
using Numora.Play.Screens;
using Tolvane.Screens;

namespace Numora.Daily.Levels;

/// <summary>A day of the calendar: the date above the board, and a button that explains the crowns.</summary>
internal static class DailyLevelLayout
{
    private const float InfoSize = 88;
    private const float WideBelowBack = 122;
    private const float WideBesideBack = 120;

    public static ITemplate Template => ScreenTemplate.Of<DailyChallengeGameplayScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        var header = GameplayLayout.Build(
            screen, content, screen.OnBackButtonClick, new LevelPlan { KeepsTray = false });
        screen.UiManager = header.Add(new DailyChallengeUIManager
        {
            LevelInfo = Node.Filling("LevelInfo", header),
            GamePlayTopHud = screen.GamePlayTopHud,
        });
        // x counts from the middle of the frame, so this is the centre of a back button that
        // stands at the side margin.
        var left = GameplayLayout.SideMargin + GameplayLayout.BackSize / 2 - GameplayLayout.FrameWidth / 2;
        var info = Buttons.Square(header, "info", left, GameplayLayout.SecondRow, InfoSize).Wide(PlaceByBack);
        info.DoOnClick += () => screen.Press(screen.UiManager.InfoButtonClicked);
        screen.TouchAvoider.SetLast();
    });

    /// <summary>Where there is no rail, the board begins below the way back.</summary>
    private static void PlaceByBack(Rect2D rect, float frame)
    {
        // With a rail the button moves 122 down and keeps the rail's column; without one it moves
        // 120 to the right and keeps the first row.
        var (right, below) = WideLevel.HasRail ? (0f, WideBelowBack) : (WideBesideBack, 0f);
        rect.Top(WideLevel.RailX + right - frame / 2, WideLevel.FirstRow + below, InfoSize, InfoSize);
    }
}

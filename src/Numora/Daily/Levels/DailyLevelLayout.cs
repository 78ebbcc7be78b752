using Engine.Scene;
using Numora.Chapters;
using Numora.Look.Widgets;
using Numora.Play.Screens;
using Tolvane.Screens;

namespace Numora.Daily.Levels;

/// <summary>A day of the calendar: the date above the board, and a button that explains the crowns.</summary>
internal static class DailyLevelLayout
{
    private const float InfoSize = 88;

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
        var left = GameplayLayout.SideMargin + GameplayLayout.BackSize / 2 - GameplayLayout.FrameWidth / 2;
        var info = Buttons.Square(header, "info", left, GameplayLayout.SecondRow, InfoSize);
        info.DoOnClick += () => screen.Press(screen.UiManager.InfoButtonClicked);
        screen.TouchAvoider.SetLast();
    });
}

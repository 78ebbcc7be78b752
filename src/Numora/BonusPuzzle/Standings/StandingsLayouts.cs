using Engine.Scene;
using Numora.Chapters;
using Numora.Landscapes;
using Numora.Leaderboard;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Tolvane.Screens;

namespace Numora.BonusPuzzle.Standings;

/// <summary>The leaderboard of the day, and what a run has changed on it.</summary>
internal static class StandingsLayouts
{
    private const float Dim = 0.5f;
    private const float CornerX = 484;
    private const float CornerY = 108;
    private const float CornerSize = 112;
    private const float TitleY = 100;
    private const float TimeY = 204;
    private const float LightY = 560;
    private const float CardTop = 1010;
    private const float CardHeight = 1140;
    private const float CardWidth = 1080;
    private const float PlayFromBelow = 224;
    private const float PlayWidth = 780;
    private const float PlayHeight = 180;
    private const float ClimbCardTop = 560;
    private const float ClimbCardHeight = 1660;
    private const float TapLineFromBelow = 226;

    public static ITemplate Leaderboard => ScreenTemplate.Of<BonusPuzzleLeaderBoardScreen>((screen, background, content) =>
    {
        AddGround(background);
        screen.Podium = [DayPodium.Make(content, 1, CardTop), DayPodium.Make(content, 2, CardTop), DayPodium.Make(content, 3, CardTop)];
        var card = Surfaces.Part(content, Parts.Card(), 0, CardTop + CardHeight / 2, CardWidth, CardHeight, catches: true).Node;
        screen.List = RowList.Make(card);
        StretchDown(card);
        Buttons.Square(content, "back", -CornerX, CornerY, CornerSize).DoOnClick += screen.OnCloseButtonClicked;
        Buttons.Square(content, "info", CornerX, CornerY, CornerSize).DoOnClick += screen.OnLeaderboardInfoClicked;
        Texts.Centred(content, "Bonus Puzzle", Lettering.Scene(92), 0, TitleY, 780);
        screen.TimerText = Plates.Time(content, 0, TimeY);
        screen.ClaimMark = Plates.Make(
            content, new FlatPart(Theme.Style.Colour.Jade), "Claim", Lettering.Label(42, Theme.Style.Colour.Porcelain), 0, TimeY, 76, 40).Node.Parent!;
        screen.PlayButton = ExtendedButtonLayout.BelowLeaderboard(content, content, 0, PlayWidth, PlayHeight);
        screen.PlayButton.Node.Rect.Bottom(0, PlayFromBelow, PlayWidth, PlayHeight);
    });

    public static ITemplate AfterRun => ScreenTemplate.Of<BonusPuzzleGameOverLeaderBoardPopup>((popup, background, content) =>
    {
        AddGround(background);
        Texts.Centred(content, "Bonus Puzzle", Lettering.Scene(92), 0, 300, 1000);
        popup.TimerText = Plates.Time(content, 0, 424);
        var card = Cards.Plain(content, ClimbCardTop, ClimbCardHeight, CardWidth);
        popup.List = RowList.Make(card);
        StretchDown(card);
        var tapLine = Plates.TapLine(content, "Tap to continue", 0).Node.Parent!.Rect;
        tapLine.Place(new(0.5f, 0), new(0, TapLineFromBelow), tapLine.SizeDelta);
        popup.Stars = GameOverLeaderBoardLayout.MakeStars(content, "quiz-gem");
        TapAnywhere.Make(content, "Continue", popup.OnTapToContinue);
    });

    /// <summary>In higher windows the card is longer: what is below it stays as high as it is.</summary>
    private static void StretchDown(Node card)
    {
        var rect = card.Rect;
        var top = -rect.AnchoredPosition.Y - rect.Height / 2;
        var foot = Theme.Style.Canvas.Height - top - rect.Height;
        (rect.AnchorMin, rect.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        (rect.OffsetMin, rect.OffsetMax) = (new(-CardWidth / 2, foot), new(CardWidth / 2, -top));
    }

    private static void AddGround(Node background)
    {
        Backdrop.Make(background, Theme.Chapter(ChaptersProgressManager.ShownIndex) with { Hour = Hour.Dusk });
        Cards.Dim(background, Dim);
        Lights.Halo(background, LightY, 1500, Theme.Style.Colour.LilacLight, core: 200, opacity: 0.45f);
    }
}

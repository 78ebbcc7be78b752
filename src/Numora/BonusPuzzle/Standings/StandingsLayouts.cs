/*
 * Lays out two screens: the day's leaderboard with podium, list and play button, and the popup
 * that shows the standings after a run. Each template builds its nodes at fixed canvas positions,
 * hands those the screen needs to its properties, and hooks up the taps. Rects then get a second
 * placement through Wide for wide windows. Both share AddGround for what lies behind and
 * StretchDown, which lets the card grow with the window.
 */
using Engine.Scene;
using Numora.Chapters;
using Numora.Landscapes;
using Numora.Leaderboard;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Numora.Screens.TopBars;
using Tolvane.Screens;

namespace Numora.BonusPuzzle.Standings;

/// <summary>The leaderboard of the day, and what a run has changed on it.</summary>
internal static class StandingsLayouts
{
    private const float Dim = 0.5f;
    private const float TitleY = 100;
    private const float TimeY = 204;
    private const float LightY = 560;
    /// <summary>
    /// Also the foot of the podium pillars, so they stand on the card's edge. Moving one moves the
    /// other.
    /// </summary>
    private const float CardTop = 1010;
    private const float CardHeight = 1140;
    private const float CardWidth = 1080;
    private const float PlayFromBelow = 224;
    private const float PlayWidth = 780;
    private const float PlayHeight = 180;
    private const float ClimbCardTop = 560;
    private const float ClimbCardHeight = 1660;
    private const float TapLineFromBelow = 226;
    private const float LightRadius = 1500;

    private const float WideCardTop = 168;
    private const float WideCardHeight = 960;
    private const float WidePlayTop = 1158;
    private const float WidePlayHeight = 156;

    /// <summary>On the medal of the first.</summary>
    private const float WideLightY = 652;
    private const float WideClimbTitleY = 560;
    private const float WideClimbTimeY = 680;

    public static ITemplate Leaderboard => ScreenTemplate.Of<BonusPuzzleLeaderBoardScreen>((screen, background, content) =>
    {
        AddGround(background, WideLightY);
        // Made before the card, so that the card lies in front of their feet. The order 1, 2, 3
        // matters: the screen pairs these columns with the rows by position.
        screen.Podium = [DayPodium.Make(content, 1, CardTop), DayPodium.Make(content, 2, CardTop), DayPodium.Make(content, 3, CardTop)];
        // The position is that of the card's middle: 1010 + 1140 / 2 = 1580.
        var card = Surfaces.Part(content, Parts.Card(), 0, CardTop + CardHeight / 2, CardWidth, CardHeight, catches: true).Node;
        screen.List = RowList.Make(card);
        // Must come before Wide is set up, since it works from the card's first, unstretched
        // placement.
        StretchDown(card);
        card.Rect.Wide((rect, frame) => WideLeagues.Card(rect, frame, frame, WideCardTop, WideCardHeight));
        EventRow.Back(content).DoOnClick += screen.OnCloseButtonClicked;
        EventRow.Info(content).DoOnClick += screen.OnLeaderboardInfoClicked;
        EventRow.Title(content, "Bonus Puzzle", 92, TitleY);
        screen.TimerText = Plates.Time(content, 0, TimeY);
        // Lies at the same height as the time. The screen shows one of the two at most, so they
        // don't overlap.
        screen.ClaimMark = Plates.Make(
            content, new FlatPart(Theme.Style.Colour.Jade), "Claim", Lettering.Label(42, Theme.Style.Colour.Porcelain), 0, TimeY, 76, 40).Node.Parent!;
        EventRow.PlaceTime(screen.TimerText.Node.Parent!);
        EventRow.PlaceTime(screen.ClaimMark);
        screen.PlayButton = ExtendedButtonLayout.BelowLeaderboard(content, 0, PlayWidth, PlayHeight);
        // Measured from the lower edge, as is the foot of the stretched card, so the gap between
        // them stays the same in higher windows.
        screen.PlayButton.Node.Rect.Bottom(0, PlayFromBelow, PlayWidth, PlayHeight)
            .Wide((rect, frame) => WideLeagues.Card(rect, frame, frame, WidePlayTop, WidePlayHeight));
    });

    public static ITemplate AfterRun => ScreenTemplate.Of<BonusPuzzleGameOverLeaderBoardPopup>((popup, background, content) =>
    {
        AddGround(background, WideClimbTitleY);
        Texts.Centred(content, "Bonus Puzzle", Lettering.Scene(92), 0, 300, 1000)
            .Wide((rect, frame) => WideLeagues.TextBeside(rect, frame, WideClimbTitleY));
        popup.TimerText = Plates.Time(content, 0, 424);
        popup.TimerText.Node.Parent!.Rect.Wide((rect, frame) => WideLeagues.Beside(rect, frame, WideClimbTimeY));
        var card = Cards.OnScreen(content, ClimbCardTop, ClimbCardHeight, CardWidth);
        popup.List = RowList.Make(card);
        StretchDown(card);
        GameOverLeaderBoardLayout.PlaceCardWide(card);
        var tapLine = Plates.TapLine(content, "Tap to continue", 0).Node.Parent!.Rect;
        // Anchored to the middle of the lower edge and keeping the size its words gave it.
        tapLine.Place(new(0.5f, 0), new(0, TapLineFromBelow), tapLine.SizeDelta)
            .Wide((rect, frame) => WideLeagues.Beside(rect, frame, GameOverLeaderBoardLayout.WideTapLine));
        popup.Stars = GameOverLeaderBoardLayout.MakeStars(content, "quiz-gem")
            .Wide((rect, frame) => WideLeagues.Beside(rect, frame, WideClimbTitleY));
        TapAnywhere.Make(content, "Continue", popup.OnTapToContinue).IsWayOut = true;
    });

    /// <summary>In higher windows the card is longer: what is below it stays as high as it is.</summary>
    private static void StretchDown(Node card)
    {
        // Reads position and height before the anchors change, because afterwards both would be
        // measured against the parent.
        var rect = card.Rect;
        // Turns the middle back into an upper edge: for the leaderboard 1580 - 570 = 1010, for the
        // card after a run 560.
        var top = -rect.AnchoredPosition.Y - rect.Height / 2;
        // What is left below the card on the canvas, for the leaderboard its height less 2150.
        // Kept as the lower offset, it stays the same while the card takes up the extra height.
        // The width comes from CardWidth, so a card of another width would be resized to it.
        var foot = Theme.Style.Canvas.Height - top - rect.Height;
        (rect.AnchorMin, rect.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        (rect.OffsetMin, rect.OffsetMax) = (new(-CardWidth / 2, foot), new(CardWidth / 2, -top));
    }

    /// <param name="wideLightY">Of what the light shines behind in a wide window.</param>
    private static void AddGround(Node background, float wideLightY)
    {
        // Takes the chapter shown when the screen is built, but at dusk whatever its own hour.
        Backdrop.Make(background, Theme.Chapter(ChaptersProgressManager.ShownIndex) with { Hour = Hour.Dusk });
        Cards.Dim(background, Dim);
        // In a wide window the halo moves beside the card, level with wideLightY. Top takes width
        // and height, hence twice the radius: 3000 each way.
        Lights.Halo(background, LightY, LightRadius, Theme.Style.Colour.LilacLight, core: 200, opacity: 0.45f)
            .Rect.Wide((rect, frame) => rect.Top(WideLeagues.BesideX(frame), WideRoom.Behind(wideLightY), 2 * LightRadius, 2 * LightRadius));
    }
}

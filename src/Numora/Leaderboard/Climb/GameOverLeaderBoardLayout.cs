/*
 * Builds the popup's screen: a dimmed backdrop with a glow, the league's badge, name and time
 * left, the card with the rows, the tap line and the stars. Each piece is first placed for a tall
 * window, and its Wide rule then works out another place from the frame, with the league beside
 * the list. On the way the template hands the popup its TimerText, List and Stars, which the popup
 * relies on from Initialize onwards.
 */
using Engine.Scene;
using Numora.Chapters;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Tolvane.Core;
using Tolvane.Grants.Flights;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.Leaderboard;

/// <summary>
/// Constants with Wide or Widest in their names serve the wide arrangement, the others the tall
/// one. A piece that is moved in one usually needs a look at the other.
/// </summary>
internal static class GameOverLeaderBoardLayout
{
    public const float WideTapLine = 1120;

    private const float Dim = 0.72f;
    private const float BadgeMiddle = 250;
    private const float BadgeSize = 290;
    private const float GlowSize = 840;
    /// <summary>
    /// The card ends at 704 + 1480 = 2184, which keeps it clear of the tap line at 2266.
    /// </summary>
    private const float CardTop = 704;
    private const float CardHeight = 1480;
    private const float CardWidth = 1080;

    /// <summary>Above the tab on the strip of messages, which the line would reach in some languages.</summary>
    private const float TapLine = 2266;
    private const float StarSize = 84;

    /// <summary>Of league and list together.</summary>
    private const float WidestGroup = 1920;
    private const float WideBadgeMiddle = 430;
    private const float WideBadgeSize = 440;
    private const float WideNameMiddle = 738;
    private const float WideTimeMiddle = 852;
    private const float WideCardTop = 60;
    private const float WideCardHeight = 1232;

    private static GlowPart Glow => new(Theme.Style.Colour.HoneyLight.WithAlpha(100));

    public static ITemplate Template => ScreenTemplate.Of<GameOverLeaderBoardPopup>((popup, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex);
        Cards.Dim(background, Dim);
        Surfaces.Part(background, Glow, 0, BadgeMiddle, GlowSize, GlowSize).Wide((rect, frame) =>
        {
            rect.Top(WideLeagues.BesideX(frame), WideRoom.Behind(WideBadgeMiddle), GlowSize, GlowSize);
            // The glow keeps its size and is scaled by 440/290, about 1.52, so that it grows in
            // step with the badge before it.
            rect.Scale = WideBadgeSize / BadgeSize;
        });
        // Read once while the screen is built, so the name does not follow a later change of
        // league.
        var league = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>().GetCurrentLeagueIndex();
        Texts.Centred(content, LeagueHeader.FullNameOf(league), Lettering.Scene(92), 0, 468, 1000)
            .Wide((rect, frame) => WideLeagues.TextBeside(rect, frame, WideNameMiddle));
        popup.TimerText = Plates.Time(content, 0, 582);
        // The rule sits on the parent, because the whole plate has to move and not just the text
        // on it. The tap line below does the same.
        popup.TimerText.Node.Parent!.Rect.Wide((rect, frame) => WideLeagues.Beside(rect, frame, WideTimeMiddle));
        var card = Cards.OnScreen(content, CardTop, CardHeight, CardWidth);
        PlaceCardWide(card);
        popup.List = RowList.Make(card);
        Plates.TapLine(content, "Tap to continue", TapLine).Node.Parent!.Rect.Wide((rect, frame) => WideLeagues.Beside(rect, frame, WideTapLine));
        popup.Stars = MakeStars(content);
        // In a wide window the stars set out from the height of the badge instead of from above
        // the tap line.
        popup.Stars.Wide((rect, frame) => WideLeagues.Beside(rect, frame, WideBadgeMiddle));
        // One handler serves both taps: the popup decides whether it skips the animation or
        // closes.
        TapAnywhere.Make(content, "Continue", popup.OnTapToContinue).IsWayOut = true;
        LeagueHeader.Badge(content, 0, BadgeMiddle, BadgeSize).Rect.Wide((rect, frame) =>
            rect.Below(WideLeagues.BesideX(frame), WideBadgeMiddle, WideBadgeSize, WideBadgeSize));
    });

    /// <summary>In a wide window the list has all the height there is, and stays near to what stands beside it.</summary>
    public static void PlaceCardWide(Node card) =>
        card.Rect.Wide((rect, frame) => WideLeagues.Card(rect, frame, WidestGroup, WideCardTop, WideCardHeight));

    /// <summary>They come from where the board was.</summary>
    public static PooledItemFlyCollectRoutineAnimation MakeStars(Node content, string art = "star")
    {
        var node = new Node("Stars", content);
        // The node has no size, since only its centre matters: the popup reads it as the point
        // where the flight begins.
        node.Rect.Top(0, TapLine - 60, 0, 0);
        // FlyTime belongs together with the popup's FirstStar of 0.6 seconds, after which the
        // count starts. With a longer flight the number would rise before a star has landed.
        return node.Add(new PooledItemFlyCollectRoutineAnimation
        {
            Particle = new Template<ParticleForCollectAnimation>(() =>
            {
                var star = new Node("Star");
                star.Rect.Centre(0, 0, StarSize, StarSize);
                return star.Add(new ParticleForCollectAnimation { Image = Surfaces.Art(star, art, 0, StarSize / 2, StarSize) });
            }),
            TargetScale = 0.9f,
            FlyTime = 0.5f,
        });
    }
}

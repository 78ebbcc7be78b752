/*
 * Builds the nodes of the weekly standings and hands LeaguesLeaderboardPopup those it fills later:
 * the podium, the row list, the timer and the text for a time without a week. The order of
 * building sets what covers what: backdrop, light, podium, card, header. Plain coordinates serve
 * the tall canvas, and the Wide callbacks place the same nodes anew in a wide window. The leagues
 * manager must be bound beforehand, since the header reads the current league while it is built.
 */
using Engine.Scene;
using Numora.Chapters;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.Leaderboard;

internal static class LeaguesLeaderboardLayout
{
    private const float Dim = 0.72f;
    private const float CardTop = 1080;
    private const float TallCard = 1404;
    private const float CardAboveBanner = 1270;
    private const float CardWidth = 1080;
    private const float LightMiddle = 660;
    private const float LightRadius = 700;
    private const float TextLeft = 294;
    private const float TimeLeft = -288;
    private const float FirstRow = 108;
    private const float HeaderHeight = 280;

    private const float WideCardTop = 168;
    private const float WideCardBottom = 40;
    private const float WideLight = 702;
    private const float WideBadgeX = 110;
    private const float WideBadgeY = 148;
    private const float WideNameLeft = 254;
    private const float WideNameY = 108;
    private const float WideNameGap = 40;
    private const float WideTimeLeft = 246;
    private const float WideTimeY = 214;

    /// <summary>The player's row may wait at the lower edge: no banner lies over it.</summary>
    private static float CardHeight => DependencyProvider.Get<GameCallbacksHandler>().BannerState ? CardAboveBanner : TallCard;

    public static ITemplate Template => ScreenTemplate.Of<LeaguesLeaderboardPopup>((popup, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex);
        Cards.Dim(background, Dim);
        Lights.Halo(background, LightMiddle, LightRadius, Theme.Style.Colour.HoneyLight, core: 100, opacity: 0.6f, stretch: 2)
            .Rect.Wide((rect, frame) => rect.Top(WideLeagues.BesideX(frame), WideLight, 2 * LightRadius, 2 * LightRadius));
        // Made before the card, so that it hides their feet. The popup pairs columns with rows by
        // index, so rank 1 must come first.
        popup.Podium = [PodiumColumn.Make(content, 1, CardTop), PodiumColumn.Make(content, 2, CardTop), PodiumColumn.Make(content, 3, CardTop)];
        // Top takes the card's middle, so half the height is added. The upper edge thus stays at
        // 1080: a height of 1404 puts the middle at 1782, and 1270 puts it at 1715.
        var card = Surfaces.Part(content, Parts.Card(), 0, CardTop + CardHeight / 2, CardWidth, CardHeight, catches: true)
            .Wide((rect, frame) => WideLeagues.HighCard(rect, frame, WideCardTop, WideCardBottom)).Node;
        popup.List = RowList.Make(card);
        popup.NextWeekText = Texts.Centred(card, "The next week starts in {0}", Lettering.Label(50), 0, 0, 0, lines: 2);
        // Replaces the zero position and width given above: the text spans the whole card, less 40
        // at either side.
        popup.NextWeekText.Node.Rect.Fill(left: 40, right: 40);
        var header = new Node("Header", content);
        header.Rect.Top(0, HeaderHeight / 2, Theme.Style.Canvas.Width, HeaderHeight);
        AddHeader(popup, header);
    });

    private static void AddHeader(LeaguesLeaderboardPopup popup, Node header)
    {
        LeagueHeader.Badge(header, -434, 155, 220).Rect.WideLeft(WideBadgeX, WideBadgeY);
        AddName(header);
        popup.TimerText = Plates.TimeFromLeft(header, TimeLeft, 232);
        // The plate around the text is moved, not the text alone. X counts from the window's
        // middle, so a frame of 2000 gives 246 - 1000 = -754.
        popup.TimerText.Node.Parent!.Rect.Wide((rect, frame) => rect.AnchoredPosition = new(WideTimeLeft - frame / 2, -WideTimeY));
        Buttons.Square(header, "info", 364, FirstRow).InWideRow(2).DoOnClick += popup.OnLeaderboardInfoClicked;
        Buttons.Square(header, "close", 488, FirstRow, kind: ButtonKind.Coral).InWideRow(1).DoOnClick += popup.OnCloseButtonClicked;
    }

    /// <summary>Where there is room, it is called by its full name.</summary>
    private static void AddName(Node header)
    {
        var leagues = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();
        // Read once, while the popup is built; a change of window shape only chooses between these
        // two.
        var (name, fullName) = (leagues.GetCurrentLeagueName(), LeagueHeader.FullNameOf(leagues.GetCurrentLeagueIndex()));
        var text = Texts.FromLeft(header, name, Lettering.Scene(92), TextLeft, 122, 560).Wide((rect, frame) =>
        {
            var width = WideLeagues.BesideWidth(frame) + WideLeagues.Gap - WideNameLeft - WideNameGap;
            // Turns a distance from the window's left edge into a middle counted from its centre.
            // With a frame of 2000 and a width of 600 the middle is -446, so the text starts at
            // -746, which is 254 from the edge.
            rect.Top(WideNameLeft + (width - frame) / 2, WideNameY, width, rect.SizeDelta.Y);
        });
        header.Add(new ShapeFollower { Follow = stage => text.SetText(stage.IsWide ? fullName : name) });
    }
}

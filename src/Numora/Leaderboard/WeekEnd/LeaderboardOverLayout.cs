/*
 * Builds the popup that ends a week as two sections on the same content: the rankings, seen first,
 * and the league that follows. The template creates the nodes and hands them to the popup's
 * properties, which the popup's Initialize needs when it prepares the league change and calls
 * AddRows with the chosen rows. Where a Wide callback is set, a piece has two places, the second
 * taken from the Wide constants.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Chapters;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.Leaderboard;

internal static class LeaderboardOverLayout
{
    private const float Dim = 0.74f;
    private const float LightMiddle = 850;
    private const float CardTop = 1136;
    private const float CardHeight = 750;
    private const float CardWidth = 1080;
    private const float FirstRow = 126;
    /// <summary>
    /// From the top of one row to the top of the next, whatever their heights. Four rows start at
    /// 126, 289, 452 and 615 in a card 750 high.
    /// </summary>
    private const float RowStep = 163;
    private const float ButtonMiddle = 2112;
    private const float LightRadius = 750;

    /// <summary>Of league and rows together.</summary>
    private const float WidestGroup = 1800;
    private const float WideRibbon = 150;
    private const float WideBadgeMiddle = 580;
    private const float WideNameMiddle = 878;
    private const float WideCardTop = 296;
    private const float WideButton = 1206;
    private const float WideNextBadge = 526;
    private const float WideNextBadgeSize = 560;
    private const float WideNextName = 872;
    private const float WidePath = 1012;

    public static ITemplate Template => ScreenTemplate.Of<LeaderboardOverPopup>((popup, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex);
        Cards.Dim(background, Dim);
        var rays = Lights.Halo(background, LightMiddle, LightRadius, Theme.Style.Colour.HoneyLight, core: 130, opacity: 0.7f, stretch: 2);
        rays.Rect.Wide((rect, _) => rect.Top(0, WideRoom.Behind(WideNextBadge), 2 * LightRadius, 2 * LightRadius));
        popup.PlayerRankingsSection = AddRankings(popup, content);
        popup.LeagueChange = AddLeagueChange(content, rays);
        // Its parent is the content, not a section, so it stays while the rankings fade out and
        // the league comes in. Initialize changes the label to "Claim" where there are rewards.
        popup.Button = Buttons.Primary(content, "Continue", 0, ButtonMiddle).Wide((rect, _) => rect.Below(0, WideButton));
        popup.Button.IsDefault = popup.Button.IsWayOut = true;
        popup.Button.DoOnClick += popup.OnButtonClicked;
    });

    public static void AddRows(Node card, IReadOnlyList<LeaderboardPanelData> rows)
    {
        var hasGifts = RankRows.HasGifts(rows);
        foreach (var (i, row) in rows.Index())
        {
            var node = new Node($"Row {i}", card);
            // The player's row has its own margin and height, but the row after it does not move
            // down for that.
            var (beside, height) = row.IsCurrentPlayer ? (RankRows.OwnBeside, RankRows.OwnHeight) : (RankRows.Beside, RankRows.Height);
            node.Rect.Across(beside, beside, FirstRow + i * RowStep, height);
            RankRows.Make(node, row, hasGifts);
        }
    }

    private static CanvasGroup AddRankings(LeaderboardOverPopup popup, Node content)
    {
        var section = Node.Filling("Rankings", content);
        Ribbons.Make(section, "Week complete!", ButtonKind.Lilac, 320, 820).Node.Parent!.Rect.Wide((rect, _) => rect.Below(0, WideRibbon));
        LeagueHeader.Badge(section, 0, 716, 440).Rect.Wide((rect, frame) => WideLeagues.Beside(rect, frame, WideBadgeMiddle));
        var league = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>().GetCurrentLeagueIndex();
        Texts.Centred(section, LeagueHeader.FullNameOf(league), Lettering.Scene(92), 0, 1022, 1000)
            .Wide((rect, frame) => WideLeagues.TextBeside(rect, frame, WideNameMiddle));
        // Left empty here: the rows are chosen only in Initialize.
        popup.Rows = Cards.OnScreen(section, CardTop, CardHeight, CardWidth);
        popup.Rows.Rect.Wide((rect, frame) => WideLeagues.Card(rect, frame, WidestGroup, WideCardTop, CardHeight));
        // Lets the popup fade ribbon, badge, name and card as one before it switches the section
        // off.
        return section.Add<CanvasGroup>();
    }

    private static LeagueChange AddLeagueChange(Node content, Node rays)
    {
        var section = Node.Filling("League", content);
        var ribbon = new Node("Ribbon place", section);
        // Only holds a place: Prepare puts the ribbon here, once it knows the text and kind from
        // the two leagues.
        ribbon.Rect.Top(0, 440, 0, 0).Wide((rect, _) => rect.Below(0, WideRibbon));
        var badge = Surfaces.Art(section, LeagueHeader.BadgeOf(0), 0, 1010, 520)
            .Wide((rect, _) => rect.Below(0, WideNextBadge, WideNextBadgeSize, WideNextBadgeSize));
        var name = Texts.Centred(section, "", Lettering.Scene(108), 0, 1490, 1080).Wide((rect, _) => rect.Below(0, WideNextName));
        var path = LeaguePath.Make(section, 1704).Wide((rect, _) => rect.Below(0, WidePath));
        // The confetti is a child of the content, not of this section: the popup also plays it in
        // PostShow when there are rewards, while this section is still switched off.
        return section.Add(new LeagueChange
        {
            Section = section.Add<CanvasGroup>(),
            RibbonPlace = ribbon,
            Badge = badge,
            LeagueName = name,
            Path = path,
            Confetti = Confetti.Make(content),
            Rays = rays,
        });
    }
}

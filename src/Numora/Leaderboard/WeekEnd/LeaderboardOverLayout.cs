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
    private const float RowStep = 163;
    private const float ButtonMiddle = 2112;

    public static ITemplate Template => ScreenTemplate.Of<LeaderboardOverPopup>((popup, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex);
        Cards.Dim(background, Dim);
        var rays = Lights.Halo(background, LightMiddle, 750, Theme.Style.Colour.HoneyLight, core: 130, opacity: 0.7f, stretch: 2);
        popup.PlayerRankingsSection = AddRankings(popup, content);
        popup.LeagueChange = AddLeagueChange(popup, content, rays);
    });

    public static void AddRows(Node card, IEnumerable<LeaderboardPanelData> rows)
    {
        foreach (var (i, row) in rows.Index())
        {
            var node = new Node($"Row {i}", card);
            var (width, height) = row.IsCurrentPlayer ? (RankRows.OwnWidth, RankRows.OwnHeight) : (RankRows.Width, RankRows.Height);
            node.Rect.Top(0, FirstRow + i * RowStep, width, height);
            RankRows.Make(node, row);
        }
    }

    private static CanvasGroup AddRankings(LeaderboardOverPopup popup, Node content)
    {
        var section = Node.Filling("Rankings", content);
        Ribbons.Make(section, "Week complete!", ButtonKind.Lilac, 320, 820);
        LeagueHeader.Badge(section, 0, 716, 440);
        var league = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>().GetCurrentLeagueIndex();
        Texts.Centred(section, LeagueHeader.FullNameOf(league), Lettering.Scene(92), 0, 1022, 1000);
        popup.Rows = Cards.Plain(section, CardTop, CardHeight, CardWidth);
        popup.LeaderboardOverButton = Buttons.Primary(section, "Continue", 0, ButtonMiddle);
        popup.LeaderboardOverButton.IsDefault = true;
        popup.LeaderboardOverButton.DoOnClick += popup.OnLeaderboardCompleteButtonClicked;
        return section.Add<CanvasGroup>();
    }

    private static LeagueChange AddLeagueChange(LeaderboardOverPopup popup, Node content, Node rays)
    {
        var section = Node.Filling("League", content);
        var ribbon = new Node("Ribbon place", section);
        ribbon.Rect.Top(0, 440, 0, 0);
        var badge = Surfaces.Art(section, LeagueHeader.BadgeOf(0), 0, 1010, 520);
        var name = Texts.Centred(section, "", Lettering.Scene(108), 0, 1490, 1080);
        var path = LeaguePath.Make(section, 1704);
        var button = Buttons.Primary(section, "Continue", 0, ButtonMiddle);
        button.IsDefault = true;
        button.DoOnClick += popup.OnLeaderboardPopupClose;
        return section.Add(new LeagueChange
        {
            Section = section.Add<CanvasGroup>(),
            RibbonPlace = ribbon,
            Badge = badge,
            LeagueName = name,
            Path = path,
            Confetti = Confetti.Make(content),
            Rays = rays,
            Button = button,
        });
    }
}

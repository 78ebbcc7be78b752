using Engine.Scene;
using Numora.Chapters;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Core;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.Leaderboard;

internal static class LeaguesLeaderboardLayout
{
    private const float Dim = 0.72f;
    private const float CardTop = 1080;
    private const float CardHeight = 1404;
    private const float CardWidth = 1080;
    private const float LightMiddle = 660;
    private const float TextLeft = 294;
    private const float FirstRow = 108;

    public static ITemplate Template => ScreenTemplate.Of<LeaguesLeaderboardPopup>((popup, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex);
        Cards.Dim(background, Dim);
        Lights.Halo(background, LightMiddle, 1400, Theme.Style.Colour.HoneyLight, core: 200, opacity: 0.6f);
        popup.Podium = [PodiumColumn.Make(content, 1, CardTop), PodiumColumn.Make(content, 2, CardTop), PodiumColumn.Make(content, 3, CardTop)];
        var card = Surfaces.Part(content, Parts.Card(), 0, CardTop + CardHeight / 2, CardWidth, CardHeight, catches: true).Node;
        popup.List = RowList.Make(card);
        popup.NextWeekText = Texts.Centred(card, "The next week starts in {0}", Lettering.Label(50), 0, CardHeight / 2, 900, lines: 2);
        AddHeader(popup, content);
    });

    private static void AddHeader(LeaguesLeaderboardPopup popup, Node content)
    {
        LeagueHeader.Badge(content, -434, 155, 220);
        var name = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>().GetCurrentLeagueName();
        Texts.FromLeft(content, name, Lettering.Scene(92), TextLeft, 122, 560);
        popup.TimerText = LeagueHeader.Time(content, -148, 232);
        Buttons.Square(content, "info", 364, FirstRow).DoOnClick += popup.OnLeaderboardInfoClicked;
        Buttons.Square(content, "close", 488, FirstRow, kind: ButtonKind.Coral).DoOnClick += popup.OnCloseButtonClicked;
    }
}

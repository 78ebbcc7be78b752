using Engine.Scene;
using Numora.Chapters;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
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
    private const float TextLeft = 294;
    private const float FirstRow = 108;
    private const float HeaderHeight = 280;

    /// <summary>The player's row may wait at the lower edge: no banner lies over it.</summary>
    private static float CardHeight => DependencyProvider.Get<GameCallbacksHandler>().BannerState ? CardAboveBanner : TallCard;

    public static ITemplate Template => ScreenTemplate.Of<LeaguesLeaderboardPopup>((popup, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex);
        Cards.Dim(background, Dim);
        Lights.Halo(background, LightMiddle, 700, Theme.Style.Colour.HoneyLight, core: 100, opacity: 0.6f, stretch: 2);
        popup.Podium = [PodiumColumn.Make(content, 1, CardTop), PodiumColumn.Make(content, 2, CardTop), PodiumColumn.Make(content, 3, CardTop)];
        var card = Surfaces.Part(content, Parts.Card(), 0, CardTop + CardHeight / 2, CardWidth, CardHeight, catches: true).Node;
        popup.List = RowList.Make(card);
        popup.NextWeekText = Texts.Centred(card, "The next week starts in {0}", Lettering.Label(50), 0, CardHeight / 2, 1000, lines: 2);
        var header = new Node("Header", content);
        header.Rect.Top(0, HeaderHeight / 2, Theme.Style.Canvas.Width, HeaderHeight);
        AddHeader(popup, header);
    });

    private static void AddHeader(LeaguesLeaderboardPopup popup, Node header)
    {
        LeagueHeader.Badge(header, -434, 155, 220);
        var name = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>().GetCurrentLeagueName();
        Texts.FromLeft(header, name, Lettering.Scene(92), TextLeft, 122, 560);
        popup.TimerText = Plates.Time(header, -148, 232);
        Buttons.Square(header, "info", 364, FirstRow).DoOnClick += popup.OnLeaderboardInfoClicked;
        Buttons.Square(header, "close", 488, FirstRow, kind: ButtonKind.Coral).DoOnClick += popup.OnCloseButtonClicked;
    }
}

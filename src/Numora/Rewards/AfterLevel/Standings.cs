using Numora.Leaderboard;
using Numora.Race;
using Numora.Race.Popups;
using Numora.Screens.Scenes;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Races;
using Tolvane.Screens;

namespace Numora.Rewards.AfterLevel;

/// <summary>Shows how the player stands after a level: in a race, else on the weekly leaderboard.</summary>
internal static class Standings
{
    /// <summary>The week is over and its result waits: nothing else comes before it.</summary>
    public static bool IsWeekOver => Leagues.CanShowLeaderboardCompletePopup();

    private static LeaguesLeaderboardGameManager Leagues => DependencyProvider.Get<LeaguesLeaderboardGameManager>();

    private static RaceStateEnum Race =>
        DependencyProvider.Get<DesertRaceController>().RaceCurrentState;

    public static Task ShowWeekResult() => Step.Show<LeaderboardOverPopup>();

    /// <summary>A race runs, or the stars have carried the player far enough to be worth a look.</summary>
    public static bool HaveNews(EarnedStars stars) => Race == RaceStateEnum.InProgress
        || (stars.Before.Count > 0 && IsWorthALook(RowOfPlayer(stars.Before), RowOfPlayer(Leagues.GetCurrentPlayerPanels())));

    /// <param name="hasNews">As <see cref="HaveNews"/> has answered before the offers.</param>
    /// <param name="afterOffer">The player has just seen an offer; then a race that waits to be ended keeps the leaderboard away.</param>
    public static async Task Show(EarnedStars stars, bool hasNews, bool afterOffer)
    {
        if (Race == RaceStateEnum.InProgress)
            await Step.Show<DesertRaceOutroPopup>();
        else if (!afterOffer || Race != RaceStateEnum.Rewards)
            await ShowLeaderboard(stars, hasNews);
    }

    /// <param name="isShown">It is worth a look. The result of a week always is.</param>
    public static async Task ShowLeaderboard(EarnedStars stars, bool isShown)
    {
        if (isShown && !IsWeekOver)
            await ShowClimb(stars);
        if (IsWeekOver)
            await ShowWeekResult();
    }

    private static async Task ShowClimb(EarnedStars stars)
    {
        var (before, after) = (stars.Before, Leagues.GetCurrentPlayerPanels());
        if (before.Count == 0 || after.Count == 0)
            return;

        Leagues.LastSeenRank = RowOfPlayer(after);
        await Step.Show<GameOverLeaderBoardPopup>(
            new GameOverLeaderBoardPopupData(before, after, stars.Total) { HostScreen = ScreenManager.GetCurrentScreen() });
    }

    private static int RowOfPlayer(List<LeaderboardPanelData> panels) =>
        Math.Max(0, panels.FindLastIndex(panel => panel.IsCurrentPlayer));

    private static bool IsWorthALook(int before, int after) => DependencyProvider.Get<RemoteConfigManager>()
        .GetRemoteConfigData<GameOverLeaderboardSurfacingRuntimes>().ShouldShow(before, after, Leagues.LastSeenRank);
}

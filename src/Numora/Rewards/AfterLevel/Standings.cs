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

/// <summary>Brings the stars of a level to the weekly leaderboard and shows how the player stands: in a race, else there.</summary>
internal static class Standings
{
    /// <summary>The week is over and its result waits: nothing else comes before it.</summary>
    public static bool IsWeekOver => Leagues.CanShowLeaderboardCompletePopup();

    private static LeaguesLeaderboardGameManager Leagues => DependencyProvider.Get<LeaguesLeaderboardGameManager>();

    private static RaceStateEnum Race =>
        DependencyProvider.Get<DesertRaceController>().RaceCurrentState;

    public static Task ShowWeekResult() => Step.Show<LeaderboardOverPopup>();

    /// <param name="stars">Counted already, but for what a video has added.</param>
    /// <param name="afterOffer">The player has just seen an offer; then a race that waits to be ended keeps the leaderboard away.</param>
    public static async Task Show(EarnedStars stars, bool afterOffer)
    {
        if (Race == RaceStateEnum.InProgress)
        {
            Leagues.Earn(stars.Extra);
            await Step.Show<DesertRaceOutroPopup>();
        }
        else if (afterOffer && Race == RaceStateEnum.Rewards)
            Leagues.Earn(stars.Extra);
        else
            await ShowLeaderboard(stars);
    }

    /// <param name="stars">Counted already, but for what a video has added.</param>
    /// <param name="always">Without the rule that keeps it rare.</param>
    public static async Task ShowLeaderboard(EarnedStars stars, bool always = false)
    {
        Leagues.Earn(stars.Extra);
        if (!IsWeekOver)
            await ShowClimb(stars, always);
        if (IsWeekOver)
            await ShowWeekResult();
    }

    private static async Task ShowClimb(EarnedStars stars, bool always)
    {
        var (before, after) = (stars.Before, Leagues.GetCurrentPlayerPanels());
        if (before.Count == 0 || after.Count == 0 || !(always || ShouldShow(RowOfPlayer(before), RowOfPlayer(after))))
            return;

        Leagues.LastSeenRank = RowOfPlayer(after);
        await Step.Show<GameOverLeaderBoardPopup>(
            new GameOverLeaderBoardPopupData(before, after, stars.Total) { HostScreen = ScreenManager.GetCurrentScreen() });
    }

    private static int RowOfPlayer(List<LeaderboardPanelData> panels) =>
        Math.Max(0, panels.FindLastIndex(panel => panel.IsCurrentPlayer));

    private static bool ShouldShow(int before, int after) => DependencyProvider.Get<RemoteConfigManager>()
        .GetRemoteConfigData<GameOverLeaderboardSurfacingRuntimes>().ShouldShow(before, after, Leagues.LastSeenRank);
}

using Numora.Grants;
using Numora.Look;
using Tolvane.Common;
using Tolvane.Screens;

namespace Numora.Leaderboard;

/// <summary>Opens the popups with long lists. Their cards are painted beforehand, so that none of them comes with a jerk.</summary>
internal static class LeaguePopups
{
    public static void OpenStandings() => ShowStandings().FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>Ends when the player has left it.</summary>
    public static async Task ShowClimb(GameOverLeaderBoardPopupData data)
    {
        var pictures = await Theme.Current.Pictures.PaintAhead(GameOverLeaderBoardLayout.HeavyParts);
        await Step.Show<GameOverLeaderBoardPopup>(data);
        GC.KeepAlive(pictures);
    }

    private static async Task ShowStandings()
    {
        var pictures = await Theme.Current.Pictures.PaintAhead(LeaguesLeaderboardLayout.HeavyParts);
        await ScreenManager.OpenPopupAsync<LeaguesLeaderboardPopup>(null);
        GC.KeepAlive(pictures);
    }
}

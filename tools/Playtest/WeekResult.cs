using Engine.Hosting.Headless;
using Numora.Grants.Boxes;
using Numora.Leaderboard;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Playtest;

/// <summary>The result of a week comes before whatever else the game wants to say.</summary>
public static class WeekResult
{
    /// <summary>Goes through it where it is on show; one that would come later is taken unseen.</summary>
    public static void Take(HeadlessGame game)
    {
        if (ScreenManager.GetPopupIfOpen(typeof(LeaderboardOverPopup)) is LeaderboardOverPopup popup)
        {
            game.Tap(popup.Button.Node);
            game.AdvanceUntil(() => TryDeclineOffer() || popup.LeagueChange.IsOver);
            game.AdvanceUntil(() => popup.LeagueChange.IsOver);
            game.Tap(popup.Button.Node);
            game.Advance(1);
            return;
        }

        var leagues = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();
        leagues.RefreshLeaderboardState();
        if (leagues.CurrentState == LeaderboardState.Rewards)
            DependencyProvider.Get<SignalBus>().Fire(default(WeeklyBotLeaderboardPendingRewardsGrantedSignal));
    }

    private static bool TryDeclineOffer()
    {
        if (ScreenManager.GetPopupIfOpen(typeof(MysteryBoxGrantPopup)) is not MysteryBoxGrantPopup { W2eUI.Node.ActiveSelf: true } box)
            return false;
        box.OnNotNow();
        return true;
    }
}

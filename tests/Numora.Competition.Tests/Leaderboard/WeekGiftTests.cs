/*
 * Wins a week of the leaderboard by signals, claims its gift and kills the game right after. The
 * coins and the state of the week must be the same in the restarted game as just after the claim.
 */
using Numora.Economy;
using Numora.Leaderboard;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.Tests.Leaderboard;

public sealed class WeekGiftTests() : PlayedGame("week-gifts")
{
    /// <summary>
    /// Looked up at each read, so after the kill it tells what the restarted game has loaded.
    /// </summary>
    private static (int Coins, LeaderboardState? Week) Standing =>
        (DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins), DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>().CurrentState);

    [Fact]
    public void A_gift_is_kept_and_given_once_though_the_game_is_killed_at_once()
    {
        Do("size 118 256", "levels 70", "date 2026-03-05 18:00", "wait 3");
        var signals = DependencyProvider.Get<SignalBus>();
        signals.Fire(default(WeeklyBotLeaderboardLifetimeUnlockSignal));
        signals.Fire(new WeeklyBotLeaderboardUpdateMetricsSignal(100, 20));
        signals.Fire(new WeeklyBotLeaderboardIncrementPlayerScoreSignal(100000));
        // Goes from Thursday to the Tuesday after, past the end of the week, so the result is
        // waiting on return.
        Do("minimise 1", "date 2026-03-10 18:00", "wait 2");
        AwaitPopup<LeaderboardOverPopup>();
        var (coins, _) = Standing;

        ((LeaderboardOverPopup)ScreenManager.GetPopupIfOpen(typeof(LeaderboardOverPopup))!).OnButtonClicked();
        Assert.True(Standing.Coins > coins);
        // No wait or minimising comes between claim and kill, so the claim itself has to save.
        var claimed = Standing;
        Do("kill");

        Assert.Equal(claimed, Standing);
    }
}

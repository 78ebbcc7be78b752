using Numora.BonusPuzzle.Run;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Leaderboards;

namespace Numora.BonusPuzzle;

/// <summary>Points and rewards. What is earned counts at once, whatever is shown of it.</summary>
internal sealed partial class BonusPuzzleHandler
{
    private const string Source = "bonus_puzzle";

    public bool IsRewardGrantPending() => Data.Rewards.Count > 0;

    /// <summary>The last rows of the leaderboard whose reward waits.</summary>
    public List<LeaderboardPanelData>? GetPendingRewardsPanel() => Data.PendingRewardsPanel;

    /// <summary>A finished run counts, and is saved with that. Where no leaderboard runs, the next one begins with its points.</summary>
    public RunStanding CountRun(int score)
    {
        _leaderboard?.RefreshLeaderboardState();
        var before = GetRunningRows();
        UpdateBonusPuzzleScore(score);
        Save();
        return new RunStanding(before, GetRunningRows(), _leaderboard?.EndTime ?? default);
    }

    public void UpdateBonusPuzzleScore(long score)
    {
        if (_leaderboard is { IsRunning: true })
            _signalBus.Fire(new BonusPuzzleLeaderboardIncrementPlayerScoreSignal(score));
        else
            _file.Change(data => data.WaitingScore += score);
    }

    /// <summary>A leaderboard has begun.</summary>
    public void CountWaitingScore()
    {
        var waiting = Data.WaitingScore;
        if (waiting == 0)
            return;

        _file.Change(data => data.WaitingScore = 0);
        _signalBus.Fire(new BonusPuzzleLeaderboardIncrementPlayerScoreSignal(waiting));
    }

    /// <param name="panels">The last rows of a leaderboard.</param>
    public void UpdatePendingRewards(List<LeaderboardPanelData>? panels)
    {
        if (panels == null)
            return;

        var won = panels.Find(row => row is { IsCurrentPlayer: true, RewardsToShowOnPanel.Count: > 0 })?.RewardsToShowOnPanel![0];
        _file.Change(data =>
        {
            if (won != null)
            {
                data.PendingRewardsPanel = panels;
                data.Rewards.Add(new InventoryGrantItem(won.Quantity, won.Item));
            }
            else if (data.Rewards.Count == 0)
                data.PendingRewardsPanel = null;
        });
    }

    /// <summary>Gives all that waits, once, and lets the next leaderboard begin. Answers one grant for each kind of item.</summary>
    public IReadOnlyList<InventoryGrantItem> ClaimRewards()
    {
        var grants = Data.Rewards
            .GroupBy(reward => reward.Item)
            .Select(rewards => new InventoryGrantItem(rewards.Sum(reward => reward.Quantity), rewards.Key))
            .Where(grant => grant.Quantity > 0)
            .ToList();
        if (grants.Count == 0)
            return [];

        foreach (var grant in grants)
            DependencyProvider.Get<InventoryManager>().AddToInventory(grant, Source);
        _file.Change(data => (data.Rewards, data.PendingRewardsPanel) = ([], null));
        _signalBus.Fire(default(BonusPuzzleClaimClickedSignal));
        return grants;
    }

    private List<LeaderboardPanelData> GetRunningRows() => _leaderboard is { IsRunning: true } ? _leaderboard.GetCurrentPlayerPanels() : [];
}

using Engine.Drawing;
using Engine.Scene;
using Numora.Leaderboard;
using Numora.Look;
using Tolvane.Localisation;

namespace Numora.BonusPuzzle.Standings;

/// <summary>Someone's place of the day. The first three have a medal in place of the number, and win coins.</summary>
internal sealed class BonusPuzzleLeaderboardPanel : WeeklyBotLeaderboardPlayerRankPanel
{
    public required Image Medal { get; init; }

    public required Node Reward { get; init; }

    public required VelkoText RewardText { get; init; }

    /// <summary>Makes room beside the name for what the place wins.</summary>
    public Action<bool>? PlaceName { get; init; }

    protected override void ShowMeaning(int rank)
    {
        var coins = BonusPuzzleLeaderboardAsset.Coins;
        var wins = rank <= coins.Count;
        Medal.Node.SetActive(wins);
        Reward.SetActive(wins);
        PlayerRankText.Node.SetActive(!wins);
        PlaceName?.Invoke(wins);
        if (!wins)
            return;

        Medal.Sprite = Theme.Art($"place-{rank}");
        RewardText.Text = $"{coins[rank - 1]}";
    }
}

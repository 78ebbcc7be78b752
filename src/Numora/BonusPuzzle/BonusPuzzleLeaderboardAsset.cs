using Numora.Economy;
using Tolvane.Leaderboards;

namespace Numora.BonusPuzzle;

/// <summary>
/// The settings of the daily leaderboard: twenty players from midnight to midnight. One good run ends in the last third,
/// three come near the top, five can win the day.
/// </summary>
internal sealed class BonusPuzzleLeaderboardAsset : BotLeaderboardAsset
{
    private const int FiveMinutes = 5 * 60;

    private static readonly LeaderboardTime Midnight = new(DayOfWeek.Sunday, 0);

    public static BonusPuzzleLeaderboardAsset Asset => new()
    {
        LastPositionPlayTime = 5,
        MinDesiredPlayTime = 28,
        Config =
        [
            new BotLeaderboardConfig
            {
                IsDailyLbEvent = true,
                StartTime = Midnight,
                EndTime = Midnight,
                PlayersInLeaderboard = 20,
                PlayerStartPos = 6,
                SteepnessOfCurve = 2,
                NearestMultipleRangeMin = 1,
                NearestMultipleRangeMax = 5,
                BotScoreRefreshIntervalInSeconds = FiveMinutes,
                ShouldPlayerStartAtZero = true,
                ShouldCompromiseScoreForFirstLeaderboard = true,
                RewardsMap = Coins.Index().ToDictionary(place => place.Index + 1, place => Reward(place.Item)),
            },
        ],
    };

    /// <summary>For the first places.</summary>
    public static IReadOnlyList<int> Coins { get; } = [60, 40, 20];

    private static LeaderboardRewardConfig Reward(int coins) => new([new LeaderboardSingleRewardConfig(coins, NumoraInventory.Coins.Value)]);
}

using Numora.Economy;
using Tolvane.Items;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;

namespace Numora.Leaderboard;

/// <summary>
/// The settings of the weekly leagues: thirty players from Monday to Monday. Who solves five levels a day stays among the
/// lower leagues, who solves 25 wins the highest.
/// </summary>
internal static class WeeklyLeagues
{
    private const int QuarterOfAnHour = 15 * 60;
    private const int FirstToClimb = 80;
    private const int LastToFall = 20;

    private static readonly LeaderboardTime Monday = new(DayOfWeek.Monday, 0);

    /// <summary>Lowest first.</summary>
    public static string[] Names { get; } = ["Digit", "Tally", "Factor", "Prime", "Square", "Cube", "Sigma", "Infinity"];

    public static WeeklyBotLeaguesLeaderboardAsset Asset => new()
    {
        LastPositionPlayTime = 3,
        MinDesiredPlayTime = 16,
        LeaguesConfig = Names.Select((name, index) => new LeaguesConfig(
            name, index == Names.Length - 1 ? 100 : FirstToClimb, index == 0 ? 0 : LastToFall)).ToList(),
        Config =
        [
            new BotLeaderboardConfig
            {
                StartTime = Monday,
                EndTime = Monday,
                PlayersInLeaderboard = 30,
                PlayerStartPos = 10,
                NearestMultipleRangeMin = 1,
                NearestMultipleRangeMax = 2,
                ShouldPlayerStartAtZero = true,
                ShouldCompromiseScoreForFirstLeaderboard = true,
                BotScoreRefreshIntervalInSeconds = QuarterOfAnHour,
                RewardsMap = Rewards,
            },
        ],
    };

    /// <summary>Coins come first: the gift box offers to multiply them.</summary>
    private static Dictionary<int, LeaderboardRewardConfig> Rewards => new()
    {
        [1] = Reward((50, NumoraInventory.Coins), (2, NumoraInventory.HintPowerUp), (1, NumoraInventory.PickHintPowerUp)),
        [2] = Reward((40, NumoraInventory.Coins), (2, NumoraInventory.HintPowerUp)),
        [3] = Reward((30, NumoraInventory.Coins), (1, NumoraInventory.HintPowerUp)),
    };

    private static LeaderboardRewardConfig Reward(params (int Quantity, InventoryItemEnum Item)[] items) =>
        new(items.Select(one => new LeaderboardSingleRewardConfig(one.Quantity, one.Item.Value)).ToList());
}

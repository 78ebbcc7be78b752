/*
 * Holds the windows and the daily play times from which LeaderboardInstanceMaker reckons the bots'
 * final scores.
 */
using Tolvane.Assets;

namespace Tolvane.Leaderboards;

public class BotLeaderboardAsset : VelkoAsset, ILeaderboardAsset
{
    public required IReadOnlyList<BotLeaderboardConfig> Config { get; init; }

    public required int LastPositionPlayTime { get; init; }

    public required int MinDesiredPlayTime { get; init; }
}

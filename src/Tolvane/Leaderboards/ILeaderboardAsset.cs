namespace Tolvane.Leaderboards;

/// <summary>The settings of one kind of leaderboard.</summary>
public interface ILeaderboardAsset
{
    /// <summary>The one that began first runs.</summary>
    IReadOnlyList<BotLeaderboardConfig> Config { get; }

    /// <summary>Minutes of play a day that the last place stands for.</summary>
    int LastPositionPlayTime { get; }

    /// <summary>Minutes of play a day that the first place stands for.</summary>
    int MinDesiredPlayTime { get; }
}

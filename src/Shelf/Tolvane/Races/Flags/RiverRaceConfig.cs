using Engine.Motion;
using Tolvane.Assets;
using Tolvane.Containers;

namespace Tolvane.Races.Flags;

/// <summary>When flag races are run, and among how many.</summary>
public sealed class RiverRaceInfo : VelkoAsset
{
    public const string Key = "RiverRaceInfo";

    /// <summary>Completed levels.</summary>
    public int UnlocksAt { get; init; }

    public int TotalRanks { get; init; }

    /// <summary>Seconds between two races.</summary>
    public long CoolDownTime { get; init; }
}

public sealed class RiverRaceConfigAsset : VelkoAsset
{
    public const string Key = "RiverRaceConfig";

    public required RiverRaceConfig RaceConfig { get; init; }
}

/// <summary>One flag race. Times are seconds.</summary>
public sealed class RiverRaceConfig
{
    /// <summary>The progress that finishes the race.</summary>
    public int Target { get; init; }

    public long TotalTime { get; init; }

    /// <summary>Between two rankings.</summary>
    public MinMax TimePerStep { get; init; }

    /// <summary>From the share of the time to the share of the way.</summary>
    public Curve FirstBotProgressCurve { get; init; } = Curve.Straight;

    /// <summary>How far each rank lies behind the one before; the second rank comes first.</summary>
    public List<MinMax> RankDiff { get; init; } = [];

    /// <summary>For each rank from the first.</summary>
    public List<int> Rewards { get; init; } = [];

    /// <summary>The item that is given.</summary>
    public string RewardKey { get; init; } = "";
}

/// <summary>Shows a flag race.</summary>
public interface IRaceProgressUpdater
{
    void OnRaceCompleted();

    void OnTimeUpdated(long remainingTime);
}

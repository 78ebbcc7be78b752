using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Items;
using Tolvane.Leaderboards;

namespace Numora.BonusPuzzle.Saving;

internal sealed class BonusPuzzleDataObject : DataObject
{
    /// <summary>Levels done from which the next run is there.</summary>
    [JsonProperty("lbpsi")]
    public int NextBonusPuzzleSurfacingIndex { get; set; }

    [JsonProperty("lbData")]
    public BotLeaderboardDataObject LeaderboardData { get; set; } = new();

    /// <summary>The last rows of the leaderboard whose reward waits; null when none does.</summary>
    [JsonProperty("pendingRewards")]
    public List<LeaderboardPanelData>? PendingRewardsPanel { get; set; } = [];

    /// <summary>To be claimed.</summary>
    [JsonProperty("rewards")]
    public List<InventoryGrantItem> Rewards { get; set; } = [];

    /// <summary>Since the leaderboard began, as the following.</summary>
    [JsonProperty("eqCount")]
    public int EquationCount { get; set; }

    [JsonProperty("eqEasy")]
    public int EasyCountInBracket { get; set; }

    [JsonProperty("eqMed")]
    public int MediumCountInBracket { get; set; }

    [JsonProperty("eqHard")]
    public int HardCountInBracket { get; set; }

    /// <summary>Number of the first equation of the present bracket.</summary>
    [JsonProperty("bracketStart")]
    public int CurrentBracketStart { get; set; } = 1;

    [JsonProperty("dailyPlayCount")]
    public int DailyPlayCount { get; set; }

    /// <summary>Telemetry knows already that a run is there.</summary>
    [JsonProperty("bpUnlockTracked")]
    public bool HasFiredBpUnlockTracking { get; set; }

    /// <summary>Levels from the last run to the next; 0 before the first one.</summary>
    [JsonProperty("surfaceFreq"), JsonConverter(typeof(Within), 0, 1000)]
    public int ActiveResurfaceFreq { get; set; }

    /// <summary>Points of runs that ended while no leaderboard ran; the next one begins with them.</summary>
    [JsonProperty("waitingScore")]
    public long WaitingScore { get; set; }
}

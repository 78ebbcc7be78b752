using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Numora.Rewards.AfterLevel;

/// <summary>When the leaderboard shows itself after a level, from the remote configuration.</summary>
internal sealed class GameOverLeaderboardSurfacingRuntimes : IKeyedRuntime
{
    public static string Key => "game_over_lb_surfacing";

    /// <summary>Rows to climb outside the first places.</summary>
    [JsonProperty("pos_to_jump")] public int MinPositionsToJump { get; set; } = 5;

    /// <summary>Rows climbed since the player last saw the leaderboard.</summary>
    [JsonProperty("pos_last_seen")] public int PositionDifferenceFromLastSeen { get; set; } = 20;

    /// <summary>Among the first places, every climb is worth a look.</summary>
    [JsonProperty("top_n_pos")] public int TopNPositions { get; set; } = 10;

    /// <param name="before">Index of the player's row before the level.</param>
    /// <param name="after">The same after it.</param>
    /// <param name="lastSeen">The row at which the player was last shown.</param>
    public bool ShouldShow(int before, int after, int lastSeen)
    {
        var climbed = before - after;
        return lastSeen - after > PositionDifferenceFromLastSeen
            || climbed >= MinPositionsToJump
            || (climbed >= 1 && after < TopNPositions);
    }
}

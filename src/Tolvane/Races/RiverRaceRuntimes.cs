using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Races;

/// <summary>What the remote configuration can change of every race.</summary>
public class RiverRaceRuntimes
{
    /// <summary>Completed levels.</summary>
    [JsonProperty("unlocks_at")]
    public int UnlocksAt { get; set; } = 55;

    /// <summary>0 switches the race off.</summary>
    [JsonProperty("event_on_off")]
    public int EventStatus { get; set; } = 1;

    /// <summary>Levels to the finish for each level of the player's usual day.</summary>
    [JsonProperty("target_multiplier"), JsonConverter(typeof(Within), 0, 10)]
    public float TargetMultiplier { get; set; } = 1.2f;
}

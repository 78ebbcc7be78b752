/*
 * Holds the configurable numbers of the desert race on top of those it inherits from the river
 * race, and the key they go by.
 */
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Races;

namespace Numora.Race;

internal sealed class DesertRaceRuntimes : RiverRaceRuntimes, IKeyedRuntime
{
    public static string Key => "desert_race_runtimes";

    /// <summary>Levels a day: whoever plays less races as if he played so many.</summary>
    [JsonProperty("desert_race_min_engagement_threshold"), JsonConverter(typeof(Within), 1, 100)]
    public int DesertRaceMinEngagementThreshold { get; set; } = 7;

    [JsonProperty("desert_race_max_engagement_threshold"), JsonConverter(typeof(Within), 1, 100)]
    public int DesertRaceMaxEngagementThreshold { get; set; } = 20;

    /// <summary>
    /// A second name for an inherited value, kept out of the JSON so that the number has one
    /// source.
    /// </summary>
    [JsonIgnore]
    public int TotalLevelsToUnlock => UnlocksAt;

    [JsonIgnore]
    public int EventOnOff => EventStatus;
}

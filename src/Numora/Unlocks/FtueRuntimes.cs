using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Numora.Unlocks;

/// <summary>How much the player has played before a feature is explained.</summary>
internal sealed class FtueRuntimes : IKeyedRuntime
{
    public static string Key => "ftue_runtimes";

    /// <summary>Levels of today, on the day of the installation.</summary>
    [JsonProperty("dc_ftue_min_level_d0")] public int DcFtueMinLevelD0 { get; set; }

    /// <summary>Levels of today, on any later day.</summary>
    [JsonProperty("dc_ftue_min_level_d0_plus")] public int DcFtueMinLevel { get; set; }

    /// <summary>Levels in all.</summary>
    [JsonProperty("duels_ftue_min_level")] public int DuelsFtueMinLevel { get; set; }
}

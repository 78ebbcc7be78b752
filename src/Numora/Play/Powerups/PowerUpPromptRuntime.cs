using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Config.Remote;

namespace Numora.Play.Powerups;

/// <summary>When a helper draws the eye of an idle player, from the remote configuration.</summary>
internal sealed class PowerUpPromptRuntime : BaseRuntime, IKeyedRuntime
{
    public static string Key => "pu_prompt_runtime";

    /// <summary>-1 for no limit.</summary>
    [JsonProperty("prompt_per_level")] public int PromptPerLevel { get; set; } = 3;

    /// <summary>Seconds without a good move.</summary>
    [JsonProperty("idle_time"), JsonConverter(typeof(Within), 1, 3600)] public int IdleTime { get; set; } = 10;

    /// <summary>Seconds that one prompt lasts.</summary>
    [JsonProperty("active_time"), JsonConverter(typeof(Within), 1, 3600)] public int ActiveTime { get; set; } = 10;
}

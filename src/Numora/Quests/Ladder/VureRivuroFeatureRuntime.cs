using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Numora.Quests;

/// <summary>When the ladder opens, from the remote configuration.</summary>
internal sealed class VureRivuroFeatureRuntime : BaseRuntime, IKeyedRuntime
{
    public static string Key => "math_master_runtime";

    /// <summary>Completed levels.</summary>
    [JsonProperty("unlock_level")] public int UnlockLevel { get; set; } = 15;
}

using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Tolvane.Updates;

/// <summary>Builds that shall be replaced, by how urgent it is.</summary>
internal sealed class ForceUpdateRuntime : BaseRuntime, IKeyedRuntime
{
    public static string Key => "force_update";

    [JsonProperty("android")]
    public Dictionary<ForceUpdateType, List<int>> AndroidRuntime { get; set; } = [];

    /// <summary>For another platform.</summary>
    [JsonProperty("ios")]
    public Dictionary<ForceUpdateType, List<int>> IOSRuntime { get; set; } = [];
}

public enum ForceUpdateType
{
    NONE = 0,

    /// <summary>The player may go on without.</summary>
    SOFT_UPDATE = 1,

    HARD_UPDATE = 2,
}

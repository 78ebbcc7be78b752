using Newtonsoft.Json;

namespace Tolvane.Config.Remote;

/// <summary>
/// Base of a feature's settings. Its members are read from the entry of the same key; what the entry lacks keeps the
/// value of the constructor.
/// </summary>
public abstract class BaseRuntime
{
    /// <summary>0 switches the feature off; so does a missing entry.</summary>
    [JsonProperty("var")]
    public int Variant { get; set; }

    [JsonProperty("ver")]
    public int Version { get; set; }
}

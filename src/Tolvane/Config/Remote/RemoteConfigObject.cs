using Newtonsoft.Json;

namespace Tolvane.Config.Remote;

/// <summary>One entry of the remote configuration.</summary>
[JsonConverter(typeof(RemoteConfigObjectConverter))]
public sealed class RemoteConfigObject
{
    /// <summary>0 is off.</summary>
    public int Variant { get; set; }

    public int Version { get; set; }

    public Dictionary<string, object?> Parameters { get; set; } = [];
}

using Newtonsoft.Json.Linq;

namespace Tolvane.Config.Remote;

public enum ConfigOrigin
{
    /// <summary>The service has never answered on this device.</summary>
    Default,

    /// <summary>What it answered in an earlier run.</summary>
    Cached,

    Remote,
}

public sealed record RemoteConfigurationAnswer(ConfigOrigin Origin, JObject Document);

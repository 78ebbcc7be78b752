using Newtonsoft.Json.Linq;

namespace Tolvane.Config.Remote;

internal enum ConfigOrigin
{
    /// <summary>The service has never answered on this device.</summary>
    Default,

    /// <summary>What it answered in an earlier run.</summary>
    Cached,

    Remote,
}

internal sealed record RemoteConfigurationAnswer(ConfigOrigin Origin, JObject Document);

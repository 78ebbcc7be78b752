using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Tolvane.Telemetry;

/// <summary>Lists that take the place of the authored ones; an empty one changes nothing.</summary>
internal sealed class InAppEventsRuntime : BaseRuntime, IKeyedRuntime
{
    public static string Key => "in_app_events";

    [JsonProperty("SocialEventsToFire")]
    public List<string> SocialEventsToFire { get; set; } = [];

    [JsonProperty("AppServicesEventsToFire")]
    public List<string> AppServicesEventsToFire { get; set; } = [];

    [JsonProperty("GameBasedEvents")]
    public List<GameBasedEvents> GameBasedEvents { get; set; } = [];
}

/*
 * Stores the configuration document under "rcd" as one JSON object, null until one is set.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Data;

namespace Tolvane.Config.Remote;

internal sealed class RemoteConfigData : DataObject
{
    /// <summary>The whole document.</summary>
    [JsonProperty("rcd")]
    public JObject? RemoteConfigDataString { get; set; }
}

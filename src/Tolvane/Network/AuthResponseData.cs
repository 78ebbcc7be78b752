using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tolvane.Network;

/// <summary>What a command request is answered.</summary>
public sealed class AuthResponseData
{
    [JsonProperty("d")]
    public JObject? Data { get; set; }

    [JsonProperty("err")]
    public string? Error { get; set; }
}

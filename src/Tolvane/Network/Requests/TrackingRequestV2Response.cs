/*
 * Reply to TrackingWebRequestV2; a field that the JSON lacks stays null.
 */
using Newtonsoft.Json;

namespace Tolvane.Network.Requests;

internal sealed class TrackingRequestV2Response
{
    [JsonProperty("d")]
    public string? Data { get; set; }

    [JsonProperty("err")]
    public string? Error { get; set; }
}

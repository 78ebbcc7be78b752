using Newtonsoft.Json;

namespace Tolvane.Network.Requests;

public sealed record VelkoTimeWebResponse(
    [property: JsonProperty("serverUtc")] long Ts,
    [property: JsonProperty("isoTime")] DateTime IsoTime);

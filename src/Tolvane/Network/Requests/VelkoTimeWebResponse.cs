/*
 * Reply of the time service; VelkoTimeWebRequest sets the clock from IsoTime.
 */
using Newtonsoft.Json;

namespace Tolvane.Network.Requests;

internal sealed record VelkoTimeWebResponse(
    [property: JsonProperty("serverUtc")] long Ts,
    [property: JsonProperty("isoTime")] DateTime IsoTime);

/*
 * Holds the parts of a server time as they were parsed and joins them into a DateTime on demand.
 */
using Newtonsoft.Json;

namespace Tolvane.Timing;

/// <summary>A server time that came in separate parts, without a zone.</summary>
public sealed record TimeApiResponseObject(
    [property: JsonProperty("year")] int Year,
    [property: JsonProperty("month")] int Month,
    [property: JsonProperty("day")] int Day,
    [property: JsonProperty("hour")] int Hour,
    [property: JsonProperty("minute")] int Minute,
    [property: JsonProperty("seconds")] int Seconds,
    [property: JsonProperty("milliSeconds")] int MilliSeconds)
{
    /// <summary>
    /// Out-of-range parts, such as month 13, throw here and not while parsing. The result has the
    /// kind Unspecified.
    /// </summary>
    [JsonIgnore]
    public DateTime AsDateTime => new(Year, Month, Day, Hour, Minute, Seconds, MilliSeconds);
}

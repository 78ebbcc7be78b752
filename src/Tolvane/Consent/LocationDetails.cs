using Newtonsoft.Json;

namespace Tolvane.Consent;

/// <summary>What the location service answers.</summary>
public sealed record LocationDetails(
    [property: JsonProperty("country_code")] string? CountryCode,
    [property: JsonProperty("region_code")] string? RegionCode,
    [property: JsonProperty("continent_code")] string? ContinentCode);

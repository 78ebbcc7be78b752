using Newtonsoft.Json;

namespace Tolvane.Consent;

/// <summary>What the location service answers.</summary>
public sealed record LocationDetails(
    [property: JsonProperty("country_code")] string? CountryCode,
    [property: JsonProperty("region_code")] string? RegionCode,
    [property: JsonProperty("continent_code")] string? ContinentCode)
{
    /// <summary>Each is two letters, or left open.</summary>
    [JsonIgnore]
    public bool HasValidCodes => IsValid(CountryCode) && IsValid(ContinentCode);

    private static bool IsValid(string? code) =>
        string.IsNullOrEmpty(code) || (code.Length == 2 && code.All(char.IsAsciiLetter));
}

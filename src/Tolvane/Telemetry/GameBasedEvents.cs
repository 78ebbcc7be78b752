using Newtonsoft.Json;

namespace Tolvane.Telemetry;

/// <summary>One event that is told once, when a player has come that far in time.</summary>
internal sealed class GameBasedEvents
{
    [JsonProperty("s")]
    public bool Switch { get; set; } = true;

    [JsonProperty("e")]
    public string? EventName { get; set; }

    /// <summary>The last day since the installation on which it may still be told.</summary>
    [JsonProperty("t")]
    public int DaysSinceInstall { get; set; }

    /// <summary>Completed levels needed.</summary>
    [JsonProperty("p")]
    public int PuzzleClearedThreshold { get; set; }

    /// <summary>US dollars needed.</summary>
    [JsonProperty("r")]
    public double RevenueThreshold { get; set; }

    [JsonProperty("f")]
    public RevenueType RevenueType { get; set; } = RevenueType.Total;

    public bool IsReached(int days, int levels, double purchases, double ads) =>
        Switch && !string.IsNullOrEmpty(EventName) && days <= DaysSinceInstall && levels >= PuzzleClearedThreshold
        && RevenueOf(purchases, ads) >= RevenueThreshold;

    /// <summary>A kind that nobody knows is never enough.</summary>
    private double RevenueOf(double purchases, double ads) => RevenueType switch
    {
        RevenueType.IAP => purchases,
        RevenueType.Ad => ads,
        RevenueType.Total => purchases + ads,
        _ => double.NaN,
    };
}

public enum RevenueType
{
    IAP = 0,
    Ad = 1,
    Total = 2,
}

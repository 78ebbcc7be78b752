namespace Tolvane.Ads.Data;

/// <summary>How one ad unit stands.</summary>
internal sealed class AdsData
{
    public bool IsAdLoaded { get; set; }

    public bool IsAdShown { get; set; }

    /// <summary>Its revenue is counted.</summary>
    public bool IsRevenueGranted { get; set; }

    public required AdInfo AdInfo { get; set; }

    /// <summary>Loaded, and neither shown nor counted.</summary>
    public bool IsWaiting => IsAdLoaded && !IsAdShown && !IsRevenueGranted;
}

/// <summary>The ad that a unit has loaded.</summary>
internal sealed record AdInfo
{
    public required string AdUnitId { get; init; }

    /// <summary>US dollars.</summary>
    public double AdRevenue { get; init; }

    public string AdType { get; init; } = "";

    public string NetworkName { get; init; } = "";

    public string Country { get; init; } = "";

    public string RevenuePrecision { get; init; } = "";

    public string CreativeIdentifier { get; init; } = "";
}

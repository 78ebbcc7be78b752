using Tolvane.Assets;

namespace Tolvane.Telemetry;

/// <summary>What is told once for each installation, and to whom. Without this asset nobody is told anything.</summary>
public sealed class InAppEventsAsset : VelkoAsset
{
    /// <summary>The steps of ad revenue, in order. The end of the last one is the top.</summary>
    public List<AdsLtvEvent> LtvEvents { get; init; } = [];

    /// <summary>First day since the installation on which the revenue of that day's players is told.</summary>
    public int StartCohortDay { get; init; }

    /// <summary>The last such day.</summary>
    public int EndCohortDay { get; init; }

    /// <summary>Names that the social network hears of; all when empty.</summary>
    public List<string> SocialEventsToFire { get; init; } = [];

    /// <summary>Names that the analytics hear of; all when empty.</summary>
    public List<string> AppServicesEventsToFire { get; init; } = [];
}

/// <summary>Steps of ad revenue, in US dollars.</summary>
/// <param name="StepValue">More than 0; others are left out.</param>
public sealed record AdsLtvEvent(float StartValue, float StepValue, float EndValue);

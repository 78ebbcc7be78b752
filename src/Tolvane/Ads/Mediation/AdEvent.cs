namespace Tolvane.Ads.Mediation;

public enum AdFormat
{
    Banner = 0,
    Interstitial = 1,
    Rewarded = 2,
    AppOpen = 3,
}

public enum AdStep
{
    Loaded = 0,
    LoadFailed = 1,
    Displayed = 2,
    DisplayFailed = 3,
    Clicked = 4,
    Hidden = 5,
    RevenuePaid = 6,
    RewardGranted = 7,
    Collapsed = 8,
    Expanded = 9,
}

/// <summary>Something that a service reports, from any thread.</summary>
/// <param name="UnitId">The ad unit.</param>
/// <param name="Ad">For a loaded ad.</param>
/// <param name="Message">For a failure.</param>
public sealed record AdEvent(AdStep Step, string UnitId, LoadedAd? Ad = null, string Message = "");

/// <param name="Revenue">US dollars that showing it will bring.</param>
/// <param name="Format">The service's own name for the kind of ad.</param>
/// <param name="Network">Who pays.</param>
/// <param name="CreativeId">Names the ad.</param>
/// <param name="Precision">How sure the revenue is.</param>
/// <param name="Country">Where it is shown.</param>
public sealed record LoadedAd(double Revenue, string Format, string Network, string CreativeId, string Precision, string Country = "");

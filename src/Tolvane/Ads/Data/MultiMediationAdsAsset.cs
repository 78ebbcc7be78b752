using Tolvane.Assets;
using Tolvane.Contracts;

namespace Tolvane.Ads.Data;

/// <summary>Whether there are ads at all, and how much room they take.</summary>
public abstract class AdsAsset : VelkoAsset
{
    public bool ShouldEnableAds { get; init; }

    /// <summary>In force where the remote configuration says nothing.</summary>
    public AdsRuntimes DefaultAdsRuntimes { get; init; } = new();

    /// <summary>Canvas units; so on tablets.</summary>
    public float BannerHeight { get; init; } = 180;

    public float BannerHeightTab { get; init; } = 200;

    /// <summary>In a wide window it is a single line.</summary>
    public float BannerHeightWide { get; init; } = 88;

    /// <summary>Who has bought a game without ads sees none.</summary>
    public bool EnableAdsFreeOption { get; init; }
}

/// <summary>The two services that choose among ads, each with its units.</summary>
public sealed class MultiMediationAdsAsset : AdsAsset
{
    /// <summary>Seconds between two looks for new ads.</summary>
    public int InterstitialRefreshTime { get; init; } = 60;

    public int BannerRefreshTime { get; init; } = 30;

    public FirstMediationServiceSettings FirstMediationSettings { get; init; } = new();

    public SecondMediationServiceSettings SecondMediationSettings { get; init; } = new();
}

public sealed record FirstMediationServiceSettings
{
    public bool ShouldEnable { get; init; }

    public string SdkKey { get; init; } = "";

    public BasePlatformData AndroidData { get; init; } = new();
}

public sealed record SecondMediationServiceSettings
{
    public bool ShouldEnable { get; init; }

    public string AndroidKey { get; init; } = "";

    public BasePlatformData AndroidData { get; init; } = new();
}

/// <summary>The ad units of a service, by the kind of ad.</summary>
public sealed record BasePlatformData
{
    public AdPosition BannerPosition { get; init; } = AdPosition.BOTTOM;

    public IReadOnlyList<string> InterstitialKey { get; init; } = [];

    public IReadOnlyList<string> RewardedAdsKey { get; init; } = [];

    public IReadOnlyList<string> BannersKey { get; init; } = [];

    /// <summary>Shown once after the start; without any, the start waits for none.</summary>
    public IReadOnlyList<string> AppOpenKey { get; init; } = [];
}

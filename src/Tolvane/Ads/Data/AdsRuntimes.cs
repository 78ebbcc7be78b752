using Newtonsoft.Json;

namespace Tolvane.Ads.Data;

/// <summary>From when on there are ads, and how many. Times are seconds. A missing key keeps its value here.</summary>
public sealed class AdsRuntimes
{
    /// <summary>Either this much play or so many completed levels are enough for banners.</summary>
    [JsonProperty("bn_min_engagement_time")] public int BannerEngagementTime { get; set; }

    [JsonProperty("bn_min_clear")] public int BannerLevelClears { get; set; }

    /// <summary>The same for ads between two screens.</summary>
    [JsonProperty("it_min_engagement_time")] public int InterstitialEngagementTime { get; set; }

    [JsonProperty("it_min_clear")] public int InterstitialLevelClears { get; set; }

    /// <summary>Between two of them lie either these seconds or so many moves.</summary>
    [JsonProperty("it_cooldown_time")] public int InterstitialCooldownTime { get; set; }

    [JsonProperty("it_cooldown_moves")] public int InterstitialCooldownMoves { get; set; }

    [JsonProperty("it_cd_from_any_video_ad")] public int InterstitialCooldownFromAnyVideoAd { get; set; }

    /// <summary>After this time one more film may be shown.</summary>
    [JsonProperty("rv_time_cooldown")] public int RewardedVideoCooldownTime { get; set; }

    [JsonProperty("rv_total_count")] public int RewardedVideoTotalCount { get; set; }

    [JsonProperty("rv_min_engagement_time")] public int RewardedEngagementTime { get; set; }

    /// <summary>Sessions before there is an ad at the start; -1 for never.</summary>
    [JsonProperty("appopen_ads_eligible_opens")] public int AppOpenAdsEligibleOpens { get; set; }

    [JsonProperty("appopen_ads_interstitial_views")] public int AppOpenAdsInterstitialViews { get; set; }

    /// <summary>Days since the installation.</summary>
    [JsonProperty("appopen_ads_diff")] public int AppOpenAdsDiff { get; set; }

    [JsonProperty("should_enable_first_mediation")] public bool ShouldEnableFirstMediation { get; set; } = true;

    [JsonProperty("should_enable_second_mediation")] public bool ShouldEnableSecondMediation { get; set; }

    /// <summary>Ad units in place of the configured ones, where there are any; so with the following.</summary>
    [JsonProperty("android_banner_ad_unit_ids")] public List<string> FirstMediationAndroidBannerAdUnitIds { get; set; } = [];

    [JsonProperty("android_it_ad_unit_ids")] public List<string> FirstMediationAndroidInterstitialAdUnitIds { get; set; } = [];

    [JsonProperty("android_rv_ad_unit_ids")] public List<string> FirstMediationAndroidRewardedAdUnitIds { get; set; } = [];

    [JsonProperty("second_mediation_android_banner_ad_unit_ids")]
    public List<string> SecondMediationAndroidBannerAdUnitIds { get; set; } = [];

    [JsonProperty("second_mediation_android_it_ad_unit_ids")]
    public List<string> SecondMediationAndroidInterstitialAdUnitIds { get; set; } = [];

    [JsonProperty("second_mediation_android_rv_ad_unit_ids")]
    public List<string> SecondMediationAndroidRewardedAdUnitIds { get; set; } = [];

    /// <summary>Other platforms have units of their own. Nothing reads them here; they are kept with the rest.</summary>
    [JsonProperty("ios_banner_ad_unit_ids")] public List<string> FirstMediationIosBannerAdUnitIds { get; set; } = [];

    [JsonProperty("ios_it_ad_unit_ids")] public List<string> FirstMediationIosInterstitialAdUnitIds { get; set; } = [];

    [JsonProperty("ios_rv_ad_unit_ids")] public List<string> FirstMediationIosRewardedAdUnitIds { get; set; } = [];

    [JsonProperty("second_mediation_ios_banner_ad_unit_ids")]
    public List<string> SecondMediationIosBannerAdUnitIds { get; set; } = [];

    [JsonProperty("second_mediation_ios_it_ad_unit_ids")]
    public List<string> SecondMediationIosInterstitialAdUnitIds { get; set; } = [];

    [JsonProperty("second_mediation_ios_rv_ad_unit_ids")]
    public List<string> SecondMediationIosRewardedAdUnitIds { get; set; } = [];
}

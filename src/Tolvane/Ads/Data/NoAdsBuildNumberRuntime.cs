using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Tolvane.Ads.Data;

/// <summary>Versions of the program that show no ads, such as one that is being reviewed.</summary>
internal sealed class NoAdsBuildNumberRuntime : BaseRuntime, IKeyedRuntime
{
    public static string Key => "no_ads_build_number";

    [JsonProperty("no_ads_android_build_number")] public List<int> NoAdsAndroidBuildNumber { get; set; } = [];

    [JsonProperty("no_ads_ios_build_number")] public List<int> NoAdsIosBuildNumber { get; set; } = [];
}

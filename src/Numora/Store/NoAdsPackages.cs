using Newtonsoft.Json;
using Tolvane.Economy;

namespace Numora.Store;

/// <summary>The products that free a player of ads; the remote configuration chooses one.</summary>
internal static class NoAdsPackages
{
    public static NoAdsPackageAsset Asset => new()
    {
        ProductIds = Products.NoAds,
        RuntimeName = "no_ads_runtimes",
        RuntimeObject = typeof(QivNoAdsRuntimeObject),
    };
}

internal sealed class QivNoAdsRuntimeObject : NoAdsRuntimeObject
{
    [JsonProperty("no_ads_package")] public int NoAdsPackage { get; set; }

    public override int NoAdsPackageIndex => NoAdsPackage;
}

using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Numora.Popups;

/// <summary>Limits of the popups that open by themselves, from the remote configuration.</summary>
internal sealed class AutoPopupRuntimeBehaviour : BaseRuntime, IKeyedRuntime
{
    public static string Key => "auto_popups_behaviour";

    /// <summary>Completed levels before the end of a level may open a popup.</summary>
    [JsonProperty("rateus_min_lvl_required")] public int RateUsMinLevel { get; set; } = 5;

    [JsonProperty("rateus_lifetime_views")] public int RateUsLifeTimeViews { get; set; } = 2;

    [JsonProperty("noads_lifetime_views")] public int NoAdsLifeTimeViews { get; set; } = 2;
}

using Newtonsoft.Json;

namespace Tolvane.Popups;

/// <summary>Remote changes of the popup table.</summary>
[JsonObject(MemberSerialization.OptIn)]
internal sealed class PopupConfigRuntimes
{
    /// <summary>By location: rules by popup class name, the most urgent first.</summary>
    [JsonProperty("overrides")]
    public Dictionary<string, List<Dictionary<string, SinglePopupConfigRuntime>>>? Overrides { get; set; }

    /// <summary>Below 1 nothing is changed.</summary>
    [JsonProperty("var")]
    public int Variant { get; set; }
}

[JsonObject(MemberSerialization.OptIn)]
internal sealed class SinglePopupConfigRuntime
{
    /// <summary>Name of a method of the table's class.</summary>
    [JsonProperty("reqs")]
    public string? Requirements { get; set; }

    [JsonProperty("maxViews")]
    public int MaxLifetimeViews { get; set; } = PopupConfigData.NoLimit;

    [JsonProperty("maxDayViews")]
    public int MaxDailyViews { get; set; } = PopupConfigData.NoLimit;

    [JsonProperty("maxSessionViews")]
    public int MaxSessionViews { get; set; } = PopupConfigData.NoLimit;

    /// <summary>Below 0 there is no cooldown.</summary>
    [JsonProperty("cd")]
    public long CooldownTime { get; set; }

    /// <summary>Name of a <see cref="PopupConfigCooldownType"/>.</summary>
    [JsonProperty("cdType")]
    public string? CooldownType { get; set; }

    [JsonProperty("limitMinSessionDay")]
    public int LimitMinSessionForDay { get; set; }

    [JsonProperty("limitInstallDays")]
    public int LimitInstallDays { get; set; }

    /// <summary>The first build for which the rule holds.</summary>
    [JsonProperty("bgte")]
    public int BuildGreaterThanEquals { get; set; }
}

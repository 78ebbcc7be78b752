/*
 * Holds what DeviceDetails remembers of the device between runs. The system's description starts
 * as the present one, so a first run reports no change.
 */
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.Players;

internal sealed class DeviceDetailsData : DataObject
{
    [JsonProperty("ates")]
    public bool AttributionTrackingEventSent { get; set; }

    /// <summary>The system's description when it was last looked at.</summary>
    [JsonProperty("co")]
    public string CurrentOs { get; set; } = CommonUtil.Native.GetOsDescription();

    /// <summary>
    /// While this is empty, DeviceDetails announces no country at start.
    /// </summary>
    [JsonProperty("cc")]
    public string CountryCode { get; set; } = "";

    [JsonProperty("rc")]
    public string RegionCode { get; set; } = "";

    [JsonProperty("coc")]
    public string ContinentCode { get; set; } = "";
}

/*
 * Carries the remote settings keyed adwall_runtime; the day stays 3 when the JSON leaves
 * unlocks_at_day out.
 */
using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Tolvane.CrossPromotion;

internal sealed class AdWallRuntime : BaseRuntime, IKeyedRuntime
{
    public static string Key => "adwall_runtime";

    /// <summary>Days since the installation.</summary>
    [JsonProperty("unlocks_at_day")]
    public int UnlocksAtDay { get; set; } = 3;
}

using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.CloudSave;

/// <summary>Travels with the other save files and tells which copy is the newer one.</summary>
internal sealed class SavedGameData : DataObject
{
    [JsonProperty("udid")]
    public HashSet<string> UserDeviceIds { get; set; } = [];

    /// <summary>This installation has looked for a cloud copy.</summary>
    [JsonProperty("hpsd")]
    public bool HaveProcessedSavedData { get; set; }

    /// <summary>Unix seconds of the device that played.</summary>
    [JsonProperty("lpt")]
    public long LastSavedTimestamp { get; set; }

    /// <summary>Files to be taken from the cloud copy; null where all are sound.</summary>
    [JsonProperty("dmg")]
    public HashSet<string>? DamagedFiles { get; set; }
}

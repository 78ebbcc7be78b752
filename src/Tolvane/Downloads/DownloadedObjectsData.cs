using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Downloads;

internal sealed class DownloadedObjectsData : DataObject
{
    /// <summary>By the hash of the address.</summary>
    [JsonProperty("do")]
    public Dictionary<int, DownloadableObject> DownloadedObjects { get; set; } = [];

    [JsonProperty("ad")]
    public List<string> AddressableDownloadededLabels { get; set; } = [];
}

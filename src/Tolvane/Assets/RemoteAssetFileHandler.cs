using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Assets;

internal sealed class RemoteAssetFileHandler() : FileHandler<RemoteAssetDataObject>("remoteSo.txt");

internal sealed class RemoteAssetDataObject : DataObject
{
    /// <summary>A download was started at least once: from the next start on, look for what it brought.</summary>
    [JsonProperty("hdrso")]
    public bool HasDownloadedRemoteAssets { get; set; }
}

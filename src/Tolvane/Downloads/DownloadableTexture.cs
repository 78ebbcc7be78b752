using Engine.Drawing;
using Newtonsoft.Json;

namespace Tolvane.Downloads;

/// <summary>A picture to fetch; it is decoded, and stored as PNG whatever came.</summary>
public sealed class DownloadableTexture(
    string savedFileName,
    string url,
    Action<DownloadableObject>? onDownloadComplete,
    Action<DownloadableObject>? onDownloadFailed)
    : DownloadableObject(savedFileName, url, onDownloadComplete, onDownloadFailed, useEtag: false)
{
    [JsonIgnore]
    public Sprite? Texture { get; internal set; }
}

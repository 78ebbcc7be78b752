using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Downloads;

/// <summary>
/// A file to fetch, and, once it is here, its record. Requests for the same address share one transfer; all their
/// callbacks get the first request.
/// </summary>
public class DownloadableObject
{
    [JsonConstructor]
    public DownloadableObject()
    {
    }

    /// <param name="savedFileName">Below the download folder; may name sub-folders.</param>
    /// <param name="url">Where the file is.</param>
    /// <param name="onDownloadComplete">The file is here, perhaps unchanged from an earlier download.</param>
    /// <param name="onDownloadFailed">Nothing is tried again.</param>
    /// <param name="useEtag">Ask the server whether the file has changed instead of trusting the record.</param>
    public DownloadableObject(
        string savedFileName,
        string url,
        Action<DownloadableObject>? onDownloadComplete,
        Action<DownloadableObject>? onDownloadFailed,
        bool useEtag)
    {
        SavedFileName = savedFileName;
        Url = url;
        OnDownloadComplete = onDownloadComplete;
        OnDownloadFailed = onDownloadFailed;
        UseEtag = useEtag;
        UrlHash = StableHash.Of(url);
    }

    [JsonProperty("sv", Order = 1)]
    public string SavedFileName { get; init; } = "";

    /// <summary>Unix seconds of the device.</summary>
    [JsonProperty("ldt", Order = 2)]
    public long LastDownloadTime { get; init; }

    [JsonProperty("et", Order = 3)]
    public string? Etag { get; set; }

    [JsonProperty("uh", Order = 4)]
    public int UrlHash { get; init; }

    [JsonIgnore]
    public string Url { get; } = "";

    [JsonIgnore]
    public Action<DownloadableObject>? OnDownloadComplete { get; set; }

    [JsonIgnore]
    public Action<DownloadableObject>? OnDownloadFailed { get; set; }

    [JsonIgnore]
    public bool UseEtag { get; }

    /// <summary>Makes sure that each callback of the other request is called once, after those that came before.</summary>
    internal void Join(DownloadableObject other)
    {
        Leave(other);
        OnDownloadComplete += other.OnDownloadComplete;
        OnDownloadFailed += other.OnDownloadFailed;
    }

    internal void Leave(DownloadableObject other)
    {
        OnDownloadComplete -= other.OnDownloadComplete;
        OnDownloadFailed -= other.OnDownloadFailed;
    }
}

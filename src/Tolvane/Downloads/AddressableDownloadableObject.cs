using Engine.Content;

namespace Tolvane.Downloads;

/// <summary>A content label to fetch. Requests for the same label share one download and are told the first request.</summary>
public sealed class AddressableDownloadableObject(
    string labelName,
    Action<AddressableDownloadableObject>? onDownloadComplete,
    Action<AddressableDownloadableObject>? onDownloadFailed)
{
    public string LabelName => labelName;

    public Action<AddressableDownloadableObject>? OnDownloadComplete { get; set; } = onDownloadComplete;

    public Action<AddressableDownloadableObject>? OnDownloadFailed { get; set; } = onDownloadFailed;

    /// <summary>Set on the request that started the download.</summary>
    public ContentOperation<bool>? DownloadHandle { get; internal set; }

    internal void Join(AddressableDownloadableObject other)
    {
        Leave(other);
        OnDownloadComplete += other.OnDownloadComplete;
        OnDownloadFailed += other.OnDownloadFailed;
    }

    internal void Leave(AddressableDownloadableObject other)
    {
        OnDownloadComplete -= other.OnDownloadComplete;
        OnDownloadFailed -= other.OnDownloadFailed;
    }
}

using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.Downloads;

/// <summary>Remembers what was downloaded. It lies in a sub-folder, so that it does not travel to other devices.</summary>
internal sealed class DownloadManagerFileHandler() : FileHandler<DownloadedObjectsData>("downloadedFiles/downloadedObjects.txt")
{
    public void AddDownloadableObject(DownloadableObject obj) =>
        Change(data => data.DownloadedObjects[obj.UrlHash] = new DownloadableObject
        {
            SavedFileName = obj.SavedFileName,
            LastDownloadTime = CommonUtil.GetCurrentTimestamp(),
            Etag = obj.Etag,
            UrlHash = obj.UrlHash,
        });

    /// <summary>0 where there is no record.</summary>
    public long GetLastDownloadedTimestamp(int hash) => RecordOf(hash)?.LastDownloadTime ?? 0;

    public string? GetStoredEtag(int hash) => RecordOf(hash)?.Etag;

    public bool GetIsAddressableLabelDownloaded(string label) => DataModifier.AddressableDownloadededLabels.Contains(label);

    public void AddAddressableLabel(string label)
    {
        if (!GetIsAddressableLabelDownloaded(label))
            Change(data => data.AddressableDownloadededLabels.Add(label));
    }

    private DownloadableObject? RecordOf(int hash) => DataModifier.DownloadedObjects.GetValueOrDefault(hash);
}

using Tolvane.Assets;
using Tolvane.Core;
using Tolvane.Timing;

namespace Tolvane.Downloads;

/// <summary>
/// A text that is renewed from the content host every now and then. Until the first download has arrived, the one
/// that ships with the game serves.
/// </summary>
public abstract class ContentVersionDownload
{
    public abstract int ContentVersion { get; }

    /// <summary>Seconds for which a download counts as fresh.</summary>
    public abstract long DownloadInterval { get; }

    /// <summary>The file's address begins with it.</summary>
    public abstract string BaseURL { get; }

    /// <summary>The file's name in the download folder begins with it.</summary>
    public abstract string SavedFilePath { get; }

    protected DownloadManager DownloadManager { get; } = DependencyProvider.Get<DownloadManager>();

    protected AssetProvider AssetProvider { get; } = DependencyProvider.Get<AssetProvider>();

    public void TriggerDownload(
        string fileName, bool force, Action<DownloadableObject>? onDownloadComplete, Action<DownloadableObject>? onDownloadFailed)
    {
        var url = BaseURL + fileName;
        if (!force && SavedTime.IsRunning(DownloadManager.GetLastDownloadedTimestamp(url), DownloadInterval))
            return;
        DownloadManager.DownloadObject(
            new DownloadableObject(SavedFilePath + fileName, url, onDownloadComplete, onDownloadFailed, useEtag: false), force: true);
    }

    /// <summary>What is here now, or null; in both cases a refresh may begin for the next time.</summary>
    public async Task<string?> LoadContent(string fileName, string? addressableKey)
    {
        TriggerDownload(fileName, false, null, null);
        if (DownloadManager.GetDownloadedJson(SavedFilePath + fileName) is { } downloaded)
            return downloaded;
        if (addressableKey != null && await AssetProvider.CheckForAsset(addressableKey))
            return await AssetProvider.LoadAssetAsync<string>(addressableKey);

        TriggerDownload(fileName, true, null, null);
        return null;
    }
}

using Engine.Drawing;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;

namespace Tolvane.Downloads;

/// <summary>Fetches files into the download folder, at most 20 at a time, each address only once at a time.</summary>
public sealed partial class DownloadManager : BaseManager
{
    private const int MAX_CONCURRENT_DOWNLOADS = 20;
    private const string FOLDER_NAME = "downloadedFiles";
    private const int LongestText = 1024 * 1024;

    private readonly string _downloadFolder = Path.Combine(DataFolders.Cache, FOLDER_NAME);
    private readonly DownloadManagerFileHandler _fileHandler = new();

    /// <summary>Waiting for a free place, by the hash of their address.</summary>
    private readonly OrderedDictionary<int, DownloadableObject> _downloadingObjects = [];

    /// <summary>Being transferred.</summary>
    private readonly Dictionary<int, DownloadableObject> _concurrentDownloadList = [];

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler)];

    public override async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        DependencyProvider.BindInstance(_fileHandler);
    }

    internal DownloadManagerFileHandler GetFileHandler() => _fileHandler;

    /// <summary>The outcome is told to the request's callbacks, at once where the file is here already.</summary>
    /// <param name="downloadableObject">The request.</param>
    /// <param name="force">Fetch it even so.</param>
    public void DownloadObject(DownloadableObject downloadableObject, bool force = false)
    {
        var hash = downloadableObject.UrlHash;
        if (!force && !downloadableObject.UseEtag && IsObjectDownloaded(downloadableObject.Url))
            Reuse(downloadableObject);
        else if (FindRequest(hash) is { } same)
            same.Join(downloadableObject);
        else
            Queue(downloadableObject);
    }

    /// <summary>The address is recorded, and its file still exists.</summary>
    public bool IsObjectDownloaded(string url) =>
        _fileHandler.DataModifier.DownloadedObjects.TryGetValue(StableHash.Of(url), out var record)
        && Find(record.SavedFileName) != null;

    /// <summary>Unix seconds, 0 where there is no record.</summary>
    public long GetLastDownloadedTimestamp(string url) => _fileHandler.GetLastDownloadedTimestamp(StableHash.Of(url));

    /// <summary>The text of a downloaded file, or null. One that would take many frames to read is none.</summary>
    public string? GetDownloadedJson(string? fileName) =>
        Find(fileName) is { } path && new FileInfo(path).Length <= LongestText ? File.ReadAllText(path) : null;

    /// <summary>The content of a downloaded file, or null. May run on any thread.</summary>
    public byte[]? GetDownloadedBytes(string? fileName) => Find(fileName) is { } path ? File.ReadAllBytes(path) : null;

    /// <summary>The picture in a downloaded file, or null.</summary>
    public Sprite? GetDownloadedTexture(string? fileName)
    {
        try
        {
            return Find(fileName) is { } path ? Sprite.FromBytes(File.ReadAllBytes(path), fileName!) : null;
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>The request's callbacks are not called any more; the transfer goes on.</summary>
    public void RemoveDownloadActionsFromDownloadableObject(DownloadableObject downloadableObject) =>
        FindRequest(downloadableObject.UrlHash)?.Leave(downloadableObject);

    public override void Dispose() => _fileHandler.Dispose();

    private DownloadableObject? FindRequest(int hash) =>
        _downloadingObjects.GetValueOrDefault(hash) ?? _concurrentDownloadList.GetValueOrDefault(hash);

    private void Reuse(DownloadableObject request)
    {
        if (request is DownloadableTexture texture)
            texture.Texture = GetDownloadedTexture(request.SavedFileName);
        request.OnDownloadComplete?.Invoke(request);
    }

    private void Queue(DownloadableObject request)
    {
        _downloadingObjects.Add(request.UrlHash, request);
        TryDownloadingObjects();
    }

    private void TryDownloadingObjects()
    {
        while (_concurrentDownloadList.Count < MAX_CONCURRENT_DOWNLOADS && _downloadingObjects.Count > 0)
        {
            var request = _downloadingObjects.GetAt(0).Value;
            _downloadingObjects.RemoveAt(0);
            _concurrentDownloadList.Add(request.UrlHash, request);
            ThreadDispatcher.RunOnMainThread(() => Download(request).FireAndForgetSafeAsync(Dudodu.Instance));
        }
    }

    private string? Find(string? fileName)
    {
        if (string.IsNullOrWhiteSpace(fileName))
            return null;
        try
        {
            var path = SafePath.Combine(_downloadFolder, fileName);
            return File.Exists(path) ? path : null;
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}

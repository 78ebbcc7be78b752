using Engine.Content;
using Engine.Hosting;
using Engine.Timing;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;

namespace Tolvane.Downloads;

/// <summary>Fetches content that does not ship with the game, label by label, and remembers which labels it fetched.</summary>
/// <param name="content">The game's own, where none is given.</param>
public sealed class AddressablesDownloadManager(IContentSystem? content = null) : BaseManager
{
    private const float SecondsToSettle = 1;

    private readonly Dictionary<string, AddressableDownloadableObject> _downloadingObjects = [];

    /// <summary>Bytes missing at the last question.</summary>
    private readonly Dictionary<string, long> _knownSizes = [];

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(DownloadManager)];

    private DownloadManagerFileHandler Record => Needed<DownloadManager>().GetFileHandler();

    private IContentSystem Content => content ?? GameHost.Require().Content;

    /// <summary>Ends when the download has begun or is not needed; the callbacks tell the outcome.</summary>
    public async Task DownloadLabel(AddressableDownloadableObject request)
    {
        var size = await TryGetDownloadSize(request.LabelName);
        if (size == null)
            request.OnDownloadFailed?.Invoke(request);
        else if (size == 0)
            request.OnDownloadComplete?.Invoke(request);
        else if (_downloadingObjects.TryGetValue(request.LabelName, out var running))
            running.Join(request);
        else
            Download(request).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>Bytes that are not on this device yet; 0 also where nobody can tell.</summary>
    public async Task<long> GetDownloadSize(string labelName) => await TryGetDownloadSize(labelName) ?? 0;

    /// <summary>0 to 1. For a label that is not being downloaded, as far as known from the last question for its size.</summary>
    public float GetDownloadProgress(string labelName)
    {
        if (_downloadingObjects.TryGetValue(labelName, out var running))
            return running.DownloadHandle is { IsDone: false } handle ? handle.Progress : 1;
        if (!_knownSizes.ContainsKey(labelName))
            GetDownloadSize(labelName).FireAndForgetSafeAsync(Dudodu.Instance);
        return _knownSizes.GetValueOrDefault(labelName, -1) == 0 ? 1 : 0;
    }

    /// <summary>The request's callbacks are not called any more; the download goes on.</summary>
    public void RemoveDownloadActionsFromDownloadableObject(AddressableDownloadableObject request) =>
        _downloadingObjects.GetValueOrDefault(request.LabelName)?.Leave(request);

    public bool IsLabelDownloaded(string remoteLabel) => Record.GetIsAddressableLabelDownloaded(remoteLabel);

    public void AddDownloadedLabel(string remoteLabel) => Record.AddAddressableLabel(remoteLabel);

    private async Task<long?> TryGetDownloadSize(string labelName)
    {
        try
        {
            return _knownSizes[labelName] = await Content.GetDownloadSize(labelName);
        }
        catch (Exception exception)
        {
            Dudodu.LogError($"Failed to get download size: {exception.Message}");
            return null;
        }
    }

    private async Task Download(AddressableDownloadableObject request)
    {
        _downloadingObjects.Add(request.LabelName, request);
        try
        {
            if (await TryDownload(request))
                request.OnDownloadComplete?.Invoke(request);
            else
                request.OnDownloadFailed?.Invoke(request);
        }
        finally
        {
            _downloadingObjects.Remove(request.LabelName);
        }
    }

    private async Task<bool> TryDownload(AddressableDownloadableObject request)
    {
        try
        {
            request.DownloadHandle = Content.Download(request.LabelName);
            await request.DownloadHandle.AsTask();
        }
        catch (Exception exception)
        {
            Dudodu.LogError($"Failed to download label: {exception.Message} for label {request.LabelName}");
            return false;
        }

        await Delay.Seconds(SecondsToSettle);
        _knownSizes[request.LabelName] = 0;
        AddDownloadedLabel(request.LabelName);
        return true;
    }
}

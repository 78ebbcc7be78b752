using Engine.Content;
using Engine.Timing;

namespace Tolvane.Assets;

public sealed partial class AssetProvider
{
    /// <summary>The labels behind the keys that were handed out for releasing.</summary>
    private readonly Dictionary<int, string> _preloadedAssets = [];
    private int _lastPreload;

    /// <summary>Loads everything of that type under a label into memory and answers a key for releasing it.</summary>
    /// <param name="label">The label.</param>
    /// <param name="progress">Called with 0 to 1, once a frame while the load runs.</param>
    public async Task<int> PreloadAssetsAsync<T>(string label, Action<float>? progress = null)
        where T : class
    {
        var operation = Content.LoadLabel<T>(label);
        if (progress != null)
            await ReportProgressTask(progress, operation);
        await operation.AsTask();
        _preloadedAssets.Add(++_lastPreload, label);
        return _lastPreload;
    }

    /// <summary>As the awaitable preload, but told to callbacks.</summary>
    public async void PreloadAssetsAsync<T>(
        string label, Action<int> success, Action<Exception> error, Action<float>? progressChanged = null)
        where T : class
    {
        int key;
        try
        {
            key = await PreloadAssetsAsync<T>(label, progressChanged);
        }
        catch (Exception exception)
        {
            error(exception);
            return;
        }

        success(key);
    }

    public void ReleasePreloadedAssets(int releaseHandle)
    {
        if (!_preloadedAssets.Remove(releaseHandle, out var label))
            return;
        foreach (var key in Content.KeysOf(label))
            Content.Release(key);
    }

    private static async Task ReportProgressTask<T>(Action<float> progress, ContentOperation<T> operation)
    {
        while (!operation.IsDone)
        {
            progress(operation.Progress);
            await Delay.Frame();
        }
    }

    private void ReleasePreloads()
    {
        foreach (var handle in _preloadedAssets.Keys.ToList())
            ReleasePreloadedAssets(handle);
    }
}

using Engine.Content;
using Engine.Hosting;
using Tolvane.Common;

namespace Tolvane.Assets;

/// <summary>
/// Configuration that can be renewed without a new version of the game. What was downloaded in one run takes the
/// place of the shipped asset of the same type from the next start on.
/// </summary>
internal sealed class RemoteAssetAssetProvider
{
    private const string DownloadLabelName = "DownloadableAssets";
    private const string LocalLabelName = "LocalAssets";
    private const string NoUpdate = "Content update not available.";
    private const float SecondsBeforeRetry = 15;

    private readonly Dictionary<Type, object> _assets = [];
    private readonly RemoteAssetFileHandler _fileHandler = new();

    private static IContentSystem Content => GameHost.Require().Content;

    public async Task Initialize()
    {
        await Content.InitializeAsync();
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        await LoadLocalAssets();
        if (_fileHandler.DataModifier.HasDownloadedRemoteAssets)
        {
            await DownloadTask();
            await Content.LoadLabel<object>(DownloadLabelName, ReplaceLocalAsset).AsTask();
        }

        await UpdateTask();
        DownloadTask().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public T? Get<T>()
        where T : class =>
        _assets.GetValueOrDefault(typeof(T)) as T;

    private async Task LoadLocalAssets()
    {
        if (Content.KeysOf(LocalLabelName).Count == 0)
        {
            Dudodu.Log("No local assets found");
            return;
        }

        try
        {
            await Content.LoadLabel<object>(LocalLabelName, asset => _assets.Add(asset.GetType(), asset)).AsTask();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }

    private void ReplaceLocalAsset(object asset)
    {
        if (_assets.ContainsKey(asset.GetType()))
            _assets[asset.GetType()] = asset;
    }

    /// <summary>Learns what the content host has that is new. That there is nothing is no failure.</summary>
    private static async Task UpdateTask()
    {
        var update = Content.UpdateCatalogues();
        await update.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        var failure = update.Exception?.InnerException;
        if (failure != null && failure.InnerException?.Message.Contains(NoUpdate) != true)
            Dudodu.LogException("Failed to update catalogs");
    }

    /// <summary>Fetches what is missing, for the next start. A failed download is tried again after a while.</summary>
    private async Task DownloadTask()
    {
        if (Content.KeysOf(DownloadLabelName).Count == 0)
        {
            Dudodu.Log("Did not find any remote assets");
            return;
        }

        try
        {
            if (await Content.GetDownloadSize(DownloadLabelName) < 1)
                return;
            _fileHandler.Change(data => data.HasDownloadedRemoteAssets = true);
            await Content.Download(DownloadLabelName).AsTask();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            Dudodu.LogException("Download failed for DownloadableAssets, retrying");
            ThreadDispatcher.InvokeOnMainThread(() => DownloadTask().FireAndForgetSafeAsync(Dudodu.Instance), SecondsBeforeRetry);
        }
    }
}

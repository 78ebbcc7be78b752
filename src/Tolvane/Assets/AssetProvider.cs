using System.Runtime.CompilerServices;
using Engine.Content;
using Engine.Hosting;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Network.Connectivity;

namespace Tolvane.Assets;

/// <summary>
/// Everything authored comes through here: by key, by label, or by type for the configuration of the boot. What is
/// loaded stays in memory until the next restart, unless it is released.
/// </summary>
public sealed partial class AssetProvider(BootloaderConfigProvider bootloaderConfigProvider) : BaseManager
{
    private readonly Dictionary<string, object> _loadedAssets = [];
    private readonly ConditionalWeakTable<object, string> _keysOfLoaded = [];
    private readonly Dictionary<string, bool> _isAssetPresent = [];
    private readonly RemoteAssetAssetProvider _remoteAssetAssetProvider = new();

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler)];

    private static IContentSystem Content => GameHost.Require().Content;

    public override Task Initialize()
    {
        Content.Failed += OnContentFailed;
        return _remoteAssetAssetProvider.Initialize();
    }

    /// <summary>The boot's configuration of exactly that type, at once, or null: the feature is off.</summary>
    public T? LoadConfigAssetAsync<T>()
        where T : class =>
        bootloaderConfigProvider.Get<T>();

    /// <summary>Configuration that was downloaded in place of what ships with the game.</summary>
    public Task<T?> GetRemoteAsset<T>()
        where T : class =>
        Task.FromResult(_remoteAssetAssetProvider.Get<T>());

    /// <summary>Null where it cannot be had; the handler, by default the logger, hears why.</summary>
    public Task<T?> LoadAssetAsync<T>(string assetPath, IErrorHandler? errorHandler = null, bool useCache = false)
        where T : class =>
        Guarded(assetPath, errorHandler, () => LoadOrThrow<T>(assetPath, useCache));

    /// <summary>As the awaitable load, but told to callbacks; a failure is not logged.</summary>
    public async void LoadAssetAsync<T>(string assetPath, Action<T?>? success, Action<Exception>? error, bool useCache = false)
        where T : class
    {
        try
        {
            success?.Invoke(await LoadOrThrow<T>(assetPath, useCache));
        }
        catch (Exception exception)
        {
            error?.Invoke(exception);
        }
    }

    /// <summary>Only what is in memory already, at once: preload its label first.</summary>
    public T? LoadAsset<T>(string assetPath)
        where T : class
    {
        if (Content.Get<T>(assetPath) is { } found)
            return found;
        if (Content.Get<object>(assetPath) != null)
            Dudodu.LogError($"Asset path is not of the type {typeof(T).FullName}");
        Dudodu.LogError($"Asset at path {assetPath} is not preloaded!");
        return null;
    }

    /// <summary>An asset of the caller's own: changes do not reach what others load.</summary>
    public Task<T?> LoadAssetDataAsync<T>(string assetPath, IErrorHandler? errorHandler = null)
        where T : class =>
        Guarded(assetPath, errorHandler, () => Content.LoadCopy<T>(assetPath).AsTask()!);

    public Task<bool> CheckForAsset(string key) => Task.FromResult(Content.Exists(key));

    /// <summary>Whether the asset really loads as that type. The answer is kept.</summary>
    public async Task<bool> CheckIfAssetLoadable<T>(string key)
        where T : class
    {
        if (_isAssetPresent.TryGetValue(key, out var known))
            return known;
        var isPresent = Content.Exists(key) && await LoadAssetAsync<T>(key) != null;
        _isAssetPresent.TryAdd(key, isPresent);
        return _isAssetPresent[key];
    }

    public void ReleaseAssetByAssetId(string assetId)
    {
        if (_loadedAssets.Remove(assetId))
            Content.Release(assetId);
    }

    /// <summary>Gives back what a load has answered; the next load reads it anew.</summary>
    public void ReleaseAssetObject(object objectInstance)
    {
        if (_keysOfLoaded.TryGetValue(objectInstance, out var key))
            Content.Release(key);
    }

    /// <summary>Ends a copy of <see cref="LoadAssetDataAsync{T}(string, IErrorHandler)"/>. Its source was never held for it.</summary>
    public void ReleaseAsset(object objectInstance) => (objectInstance as IDisposable)?.Dispose();

    public override void Dispose()
    {
        Content.Failed -= OnContentFailed;
        ReleaseScenes();
        ReleasePreloads();
    }

    private static async Task<T?> Guarded<T>(string assetPath, IErrorHandler? errorHandler, Func<Task<T?>> load)
        where T : class
    {
        try
        {
            return await load();
        }
        catch (Exception exception)
        {
            errorHandler ??= Dudodu.Instance;
            errorHandler.HandleLog(assetPath);
            errorHandler.HandleError(exception);
            return null;
        }
    }

    private async Task<T?> LoadOrThrow<T>(string key, bool useCache)
        where T : class
    {
        if (useCache && _loadedAssets.TryGetValue(key, out var cached))
            return cached as T;
        var asset = await Content.Load<T>(key).AsTask();
        _keysOfLoaded.AddOrUpdate(asset, key);
        if (useCache)
            _loadedAssets.TryAdd(key, asset);
        return asset;
    }

    /// <summary>While the device is offline a failure is no news.</summary>
    private static void OnContentFailed(string key, Exception exception)
    {
        if (InternetCheck.IsInternetConnected(false))
            Dudodu.LogException(exception);
        else
            Dudodu.Log(exception.Message);
    }
}

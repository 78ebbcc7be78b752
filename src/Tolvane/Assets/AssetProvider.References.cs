/*
 * Offers the loads of this class for an AssetReference by passing on its key. Only the two that
 * return a Task of the asset go through Reported, which logs a failure and throws it on. The
 * callback and InstantiateAsync overloads follow the rules of their string versions.
 */
using System.Numerics;
using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Assets;

/// <summary>Loads by reference. Their failures are reported and reach the caller.</summary>
public sealed partial class AssetProvider
{
    /// <summary>
    /// LoadOrThrow answers null when the cached object under this key is not a T; here that becomes
    /// an exception.
    /// </summary>
    public Task<T> LoadAssetAsync<T>(AssetReference assetReference, bool useCache = false)
        where T : class =>
        Reported(async () => await LoadOrThrow<T>(assetReference.Key, useCache)
            ?? throw new InvalidCastException($"{assetReference} is no {typeof(T).FullName}"));

    /// <inheritdoc cref="LoadAssetAsync{T}(string, Action{T}, Action{Exception}, bool)"/>
    public void LoadAssetAsync<T>(AssetReference assetReference, Action<T?>? success, Action<Exception>? error, bool useCache = false)
        where T : class =>
        LoadAssetAsync(assetReference.Key, success, error, useCache);

    public Task<T> LoadAssetDataAsync<T>(AssetReference assetReference)
        where T : class =>
        Reported(() => Content.LoadCopy<T>(assetReference.Key).AsTask());

    /// <summary>
    /// Unlike the loads above, this answers null when the template cannot be loaded.
    /// </summary>
    public Task<Node?> InstantiateAsync(AssetReference assetId, Node? parent) => InstantiateAsync(assetId.Key, parent);

    public Task<Node?> InstantiateAsync(AssetReference assetId, Vector3 position, float rotation, Node? parent = null) =>
        InstantiateAsync(assetId.Key, position, rotation, parent);

    private static async Task<T> Reported<T>(Func<Task<T>> load)
    {
        try
        {
            // Awaited inside the try, because a task returned as it is would fail outside the
            // catch.
            return await load();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            throw;
        }
    }
}

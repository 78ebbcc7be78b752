using System.Numerics;
using Engine.Hosting;
using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Assets;

public sealed partial class AssetProvider
{
    private readonly Dictionary<int, SceneRoot> _loadedScenes = [];
    private int _lastSceneToken;

    /// <summary>Makes an object under a parent, or answers null where the template cannot be loaded.</summary>
    public async Task<Node?> InstantiateAsync(string assetId, Node? parent)
    {
        var template = await LoadAssetAsync<ITemplate>(assetId);
        return template?.Create(parent ?? GameHost.Require().Stage.ActiveScene?.Node).Node;
    }

    /// <param name="assetId">Key of the template.</param>
    /// <param name="position">In world units.</param>
    /// <param name="rotation">Degrees around the depth axis.</param>
    /// <param name="parent">The active scene where none is given.</param>
    public async Task<Node?> InstantiateAsync(string assetId, Vector3 position, float rotation, Node? parent = null)
    {
        var node = await InstantiateAsync(assetId, parent);
        if (node == null)
            return null;
        node.Rect.Position = position;
        node.Rect.RotationZ = rotation;
        return node;
    }

    public void ReleaseInstance(Node instance) => instance.Destroy();

    /// <summary>Adds a content scene beside the present ones and answers its token.</summary>
    public async Task<int?> LoadSceneAsync(string assetPath)
    {
        var template = await LoadAssetAsync<SceneTemplate>(assetPath);
        return template == null ? null : Open(template, LoadSceneMode.Additive, isActive: true);
    }

    /// <summary>As the awaitable load, but told to callbacks. A failure is reported as well.</summary>
    /// <param name="assetPath">Key of the scene.</param>
    /// <param name="loadSceneMode">What becomes of the present scenes.</param>
    /// <param name="activeOnLoad">Otherwise the scene is built but asleep until its node is made active.</param>
    /// <param name="success">Gets the scene's token.</param>
    /// <param name="error">Gets what went wrong.</param>
    public async void LoadSceneAsync(
        string assetPath, LoadSceneMode loadSceneMode, bool activeOnLoad, Action<int>? success, Action<Exception>? error)
    {
        try
        {
            var template = await LoadOrThrow<SceneTemplate>(assetPath, useCache: false);
            success?.Invoke(Open(template!, loadSceneMode, activeOnLoad));
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            error?.Invoke(exception);
        }
    }

    /// <summary>A token that is not, or no longer, known is reported, and nobody is called.</summary>
    public Task UnloadSceneAsync(int sceneInstanceToken, Action? success = null, Action<Exception>? error = null)
    {
        if (_loadedScenes.Remove(sceneInstanceToken, out var scene))
            Unload(scene, success, error);
        else
            Dudodu.LogError("Token is invalid, scene might already have been unloaded by this system.");
        return Task.CompletedTask;
    }

    private static void Unload(SceneRoot scene, Action? success, Action<Exception>? error)
    {
        try
        {
            GameHost.Require().Stage.Unload(scene);
            success?.Invoke();
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            error?.Invoke(exception);
        }
    }

    private int Open(SceneTemplate template, LoadSceneMode mode, bool isActive)
    {
        var stage = GameHost.Require().Stage;
        var former = mode == LoadSceneMode.Single ? stage.Scenes.Where(scene => !scene.Persistent).ToList() : [];
        var added = stage.AddScene(template.Name);
        added.Node.SetActive(isActive);
        template.Build(added.Node);
        former.ForEach(stage.Unload);
        _loadedScenes.Add(++_lastSceneToken, added);
        return _lastSceneToken;
    }

    private void ReleaseScenes()
    {
        foreach (var token in _loadedScenes.Keys.ToList())
            UnloadSceneAsync(token);
    }
}

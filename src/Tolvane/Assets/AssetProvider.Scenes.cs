using System.Numerics;
using Engine.Hosting;
using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Assets;

/// <summary>Scenes and scene objects made from templates.</summary>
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
        if (node == null) return null;
        node.Rect.Position = position;
        node.Rect.RotationZ = rotation;
        return node;
    }

    public void ReleaseInstance(Node instance) => instance.Destroy();

    /// <summary>Adds a content scene beside the present ones and answers its token.</summary>
    public async Task<int?> LoadSceneAsync(string assetPath)
    {
        var template = await LoadAssetAsync<SceneTemplate>(assetPath);
        if (template == null) return null;
        var scene = GameHost.Require().Stage.AddScene(template.Name);
        template.Build(scene.Node);
        _loadedScenes.Add(++_lastSceneToken, scene);
        return _lastSceneToken;
    }

    public void UnloadScene(int sceneInstanceToken)
    {
        if (_loadedScenes.Remove(sceneInstanceToken, out var scene)) GameHost.Require().Stage.Unload(scene);
        else Dudodu.LogError("Token is invalid, scene might already have been unloaded by this system.");
    }

    private void ReleaseScenes()
    {
        foreach (var token in _loadedScenes.Keys.ToList()) UnloadScene(token);
    }
}

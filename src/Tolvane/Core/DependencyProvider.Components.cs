using Engine.Hosting;
using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Core;

/// <summary>Services that are components. Their host object ends with a restart, and the next use makes another.</summary>
public static partial class DependencyProvider
{
    private static int _uniqueUuid = Random.Shared.Next();
    private static Node? _dpSceneObject;

    public static Node DpSceneObject => GetDpSceneObject();

    public static Node GetDpSceneObject() =>
        _dpSceneObject.Alive()
            ? _dpSceneObject
            : _dpSceneObject = GameHost.Require().Stage.AddScene($"DependencyProvider_{_uniqueUuid++}").Node;

    /// <summary>Adds and binds a component; a second one of a type is reported and answered with null.</summary>
    public static T? BindSingletonComponent<T>()
        where T : Component, new() =>
        IsFree<T>() ? BindInstance(DpSceneObject.Add<T>()) : null;

    /// <summary>Binds a component that lives elsewhere in the scene; a second one of a type is reported.</summary>
    public static T? BindSingletonComponent<T>(T component)
        where T : Component =>
        IsFree<T>() ? BindInstance(component) : null;

    public static void UnBindSingletonComponent<T>()
        where T : Component
    {
        var component = DpSceneObject.Get<T>();
        if (component == null)
            Dudodu.LogException("Instance does not exist");
        else
            UnBindSingletonComponent(component);
    }

    public static void UnBindSingletonComponent<T>(T component)
        where T : Component
    {
        Instances.Remove(component.GetType());
        component.Destroy();
    }

    private static bool IsFree<T>()
    {
        if (!Instances.ContainsKey(typeof(T)))
            return true;
        Dudodu.LogException("Instance already exists");
        return false;
    }
}

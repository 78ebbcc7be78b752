using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Core;

/// <summary>The service locator: one instance a type, for the whole process. Main thread only.</summary>
public static partial class DependencyProvider
{
    /// <summary>In the order of binding: a restart disposes them from the last to the first.</summary>
    private static readonly OrderedDictionary<Type, object> Instances = [];

    /// <summary>Binds under the type that the call names. A type that is already bound is an error of the caller.</summary>
    public static T BindInstance<T>(T instance)
        where T : class
    {
        Instances.Add(typeof(T), instance);
        return instance;
    }

    public static void BindInstance<T>(Type type, T instance)
        where T : class =>
        Instances.Add(type, instance);

    /// <summary>For tools and tests that stand in for a service. Who has found the former one keeps it.</summary>
    public static void ReplaceInstance<T>(T instance)
        where T : class =>
        Instances[typeof(T)] = instance;

    /// <exception cref="InvalidOperationException">Nothing is bound under the type, which the message names.</exception>
    public static T Get<T>()
        where T : class =>
        TryGetInstance<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} is missing: nobody has bound it, or it is gone already.");

    /// <summary>For what may really be absent: before its start, while the game is taken down, where it is optional, or where only a part of the game runs.</summary>
    public static T? TryGetInstance<T>()
        where T : class =>
        Instances.TryGetValue(typeof(T), out var instance) ? instance as T : null;

    /// <exception cref="InvalidOperationException">Nothing is bound under the type.</exception>
    public static IDisposable TryGetInstance(Type type) =>
        Instances.TryGetValue(type, out var instance) && instance is IDisposable disposable
            ? disposable
            : throw new InvalidOperationException($"Instance of type {type} not found");

    /// <summary>Looks under the instance's own class only: what was bound under another type stays.</summary>
    public static void UnBindInstance(IDisposable? instance)
    {
        if (instance != null)
            Instances.Remove(instance.GetType());
    }

    /// <summary>Disposes everything, last bound first. One failure does not keep the others from their end.</summary>
    public static void UnBindAllInstances()
    {
        var bound = Instances.Values.ToList();
        for (var i = bound.Count - 1; i >= 0; i--)
            Release(bound[i]);
        Instances.Clear();
    }

    /// <summary>Disposes it, and takes a component off the stage. A failure is reported.</summary>
    internal static void Release(object instance)
    {
        Guard.Run(() => (instance as IDisposable)?.Dispose());
        Guard.Run(() => (instance as Component)?.Destroy());
    }
}

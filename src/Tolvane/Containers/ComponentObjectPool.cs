/*
 * Lends out components made from a template and takes them back for reuse. An instance is either
 * on the stack of free ones, inactive and without a parent, or in the set of borrowed ones; Get
 * and Return move it between the two. Dispose destroys both kinds, so borrowers must not use
 * theirs afterwards.
 */
using System.Numerics;
using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Containers;

/// <summary>Keeps components that are needed again and again. The one given back last is the next one handed out.</summary>
public sealed class ComponentObjectPool<T>(Template<T> behaviour) : IDisposable
    where T : Component, IDisposable
{
    private readonly Stack<T> _availableInstances = [];
    private readonly HashSet<T> _usedInstances = [];

    public T Get()
    {
        if (_availableInstances.Count == 0)
            GrowPool(1);
        var instance = _availableInstances.Pop();
        _usedInstances.Add(instance);
        instance.Node.SetActive(true);
        return instance;
    }

    /// <summary>An instance at the parent's own place.</summary>
    public T Get(Node parent)
    {
        var instance = Get();
        var node = instance.Node;
        node.SetParent(parent);
        // Set after the parent, since these values are relative to it and a former borrower may
        // have changed them.
        node.Rect.LocalScale = Vector3.One;
        node.Rect.LocalPosition = Vector3.Zero;
        node.Rect.RotationZ = 0;
        return instance;
    }

    public void GrowPool(int i)
    {
        for (; i > 0; i--)
            _availableInstances.Push(behaviour.Create(parent: null, active: false));
    }

    public void Return(T source)
    {
        // Fails for a foreign instance and for one returned twice; pushing it anyway could hand
        // the same component to two borrowers.
        if (!_usedInstances.Remove(source))
        {
            Dudodu.LogError("Object being returned to this pool, was not borrowed from this pool!");
            return;
        }

        source.Node.SetActive(false);
        source.Node.SetParent(null);
        _availableInstances.Push(source);
    }

    public void ReturnAll()
    {
        // Return removes from the set, so the loop runs over a copy.
        foreach (var instance in _usedInstances.Reverse().ToList())
            Return(instance);
    }

    public void Dispose()
    {
        foreach (var instance in _usedInstances.Concat(_availableInstances).Where(instance => instance.Alive()).ToList())
        {
            instance.Dispose();
            instance.Node.Destroy();
        }

        _usedInstances.Clear();
        _availableInstances.Clear();
    }
}

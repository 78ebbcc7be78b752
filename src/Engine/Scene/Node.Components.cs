
namespace Engine.Scene;

public sealed partial class Node
{
    /// <summary>
    /// Adds a component. <paramref name="setup"/> runs before the component is created, so that its fields are set when
    /// its first hooks run.
    /// </summary>
    public T Add<T>(Action<T>? setup = null) where T : Component, new() => Add(new T(), setup);

    public T Add<T>(T component, Action<T>? setup = null) where T : Component
    {
        RefusesChange();
        component.Attach(this);
        _components.Add(component);
        setup?.Invoke(component);
        LayoutManager.ComponentsChanged(component);
        component.RefreshState();
        return component;
    }

    /// <summary>The first component of that type or interface, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found)
                return found;

        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>This node first, then its children, depth first.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInHierarchy)
            return null;
        if (Get<T>() is { } own)
            return own;

        foreach (var child in _children)
            if (child.GetInChildren<T>(inactive) is { } found)
                return found;

        return null;
    }

    public List<T> GetAllInChildren<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, inactive);
        return found;
    }

    /// <summary>This node first, then its parents.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found)
                return found;

        return null;
    }

    internal void Detach(Component component)
    {
        _components.Remove(component);
        LayoutManager.ComponentsChanged(component);
    }

    private void Collect<T>(List<T> found, bool inactive) where T : class
    {
        if (!inactive && !ActiveInHierarchy)
            return;

        foreach (var component in _components)
            if (component is T match)
                found.Add(match);
        foreach (var child in _children)
            child.Collect(found, inactive);
    }
}

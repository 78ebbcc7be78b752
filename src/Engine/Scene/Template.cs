namespace Engine.Scene;

/// <summary>
/// Something that can be made many times: a builder run for each instance, and what is known of it without building.
/// </summary>
public interface ITemplate
{
    Type ComponentType { get; }

    /// <summary>
    /// Builds detached, then attaches: the components' created and enabled hooks run inside this call when the parent is
    /// active.
    /// </summary>
    Component Create(Node? parent, bool active = true);
}

/// <param name="build">Builds a detached tree and answers the component that owns it.</param>
public sealed class Template<T>(Func<T> build) : ITemplate where T : Component
{
    public Type ComponentType => typeof(T);

    public T Create(Node? parent, bool active = true)
    {
        var component = build();
        component.Node.SetActive(active);
        if (parent != null)
            component.Node.SetParent(parent);
        return component;
    }

    Component ITemplate.Create(Node? parent, bool active) => Create(parent, active);
}

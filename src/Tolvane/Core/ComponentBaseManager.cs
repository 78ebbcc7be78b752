using Engine.Scene;

namespace Tolvane.Core;

/// <summary>A manager that lives on the locator's host object, so that it takes part in the frame.</summary>
public abstract class ComponentBaseManager : Component, IManager
{
    private Dictionary<Type, IManager> _needs = [];

    public bool IsInitInProgress { get; set; }

    public bool IsInitComplete { get; set; }

    public virtual List<Type> SoftDependencies { get; } = [];

    public virtual List<Type> Dependencies { get; } = [];

    public bool HasFailed { get; set; }

    public abstract void Dispose();

    public abstract Task Initialize();

    public virtual void SetDependencies(Dictionary<Type, IManager> dependencies) => _needs = dependencies;

    public virtual void SetSoftDependencies(Dictionary<Type, IManager> dependencies)
    {
    }

    /// <inheritdoc cref="BaseManager.Needed{T}"/>
    protected T Needed<T>()
        where T : class, IManager =>
        _needs.Get<T>();
}

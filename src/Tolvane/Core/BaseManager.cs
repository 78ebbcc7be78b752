namespace Tolvane.Core;

/// <summary>A manager that needs no place in the scene.</summary>
public abstract class BaseManager : IManager
{
    private Dictionary<Type, IManager> _needs = [];

    public virtual List<Type> SoftDependencies { get; } = [];

    public virtual List<Type> Dependencies { get; } = [];

    public virtual bool IsInitInProgress { get; set; }

    public virtual bool IsInitComplete { get; set; }

    public bool HasFailed { get; set; }

    public virtual Task Initialize() => Task.CompletedTask;

    public virtual void SetDependencies(Dictionary<Type, IManager> dependencies) => _needs = dependencies;

    public virtual void Dispose()
    {
    }

    public virtual void SetSoftDependencies(Dictionary<Type, IManager> dependencies)
    {
    }

    /// <summary>One of <see cref="Dependencies"/>. It is there from the own start on, even if it could not start itself.</summary>
    protected T Needed<T>()
        where T : class, IManager =>
        _needs.Get<T>();
}

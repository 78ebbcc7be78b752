namespace Tolvane.Core;

/// <summary>A manager that needs no place in the scene.</summary>
public abstract class BaseManager : IManager
{
    public virtual List<Type> SoftDependencies { get; } = [];

    public virtual List<Type> Dependencies { get; } = [];

    public virtual bool IsInitInProgress { get; set; }

    public virtual bool IsInitComplete { get; set; }

    public virtual Task Initialize() => Task.CompletedTask;

    public virtual void SetDependencies(Dictionary<Type, IManager> dependencies)
    {
    }

    public virtual void Dispose()
    {
    }

    public virtual void SetSoftDependencies(Dictionary<Type, IManager> dependencies)
    {
    }
}

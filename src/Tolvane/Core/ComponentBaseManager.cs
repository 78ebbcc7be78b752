using Engine.Scene;

namespace Tolvane.Core;

/// <summary>A manager that lives on the locator's host object, so that it takes part in the frame.</summary>
public abstract class ComponentBaseManager : Component, IManager
{
    public bool IsInitInProgress { get; set; }

    public bool IsInitComplete { get; set; }

    public virtual List<Type> SoftDependencies { get; } = [];

    public virtual List<Type> Dependencies { get; } = [];

    public abstract void Dispose();

    public abstract Task Initialize();

    public abstract void SetDependencies(Dictionary<Type, IManager> dependencies);

    public virtual void SetSoftDependencies(Dictionary<Type, IManager> dependencies)
    {
    }
}

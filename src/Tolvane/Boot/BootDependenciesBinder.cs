using Tolvane.Core;

namespace Tolvane.Boot;

/// <summary>Where the game adds its own managers to those of the library.</summary>
public abstract class BootDependenciesBinder : IDisposable
{
    public virtual void Dispose() => GC.SuppressFinalize(this);

    /// <summary>What must exist before any manager.</summary>
    public virtual void CreateStaticElements()
    {
    }

    /// <summary>Managers that take part in the waves.</summary>
    public virtual void BindGameSideDependenciesForTolvane(DependencyManager graph)
    {
    }

    /// <summary>Managers that start after the waves, one after the other.</summary>
    public virtual Task BindGameSideDependencies() => Task.CompletedTask;
}

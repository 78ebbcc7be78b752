namespace Tolvane.Core;

/// <summary>
/// A service of the game. It names the managers it needs, receives them before its own start,
/// and lives until a restart disposes all managers together.
/// </summary>
public interface IManager : IDisposable
{
    /// <summary>Managers that are handed over once all of them exist, before or after the own start.</summary>
    List<Type> SoftDependencies { get; }

    /// <summary>Managers that must have started before this one.</summary>
    List<Type> Dependencies { get; }

    bool IsInitInProgress { get; set; }

    bool IsInitComplete { get; set; }

    /// <summary>The own start has failed. Others find the manager all the same: it offers nothing and answers "no" at once.</summary>
    bool HasFailed { get; set; }

    Task Initialize();

    void SetDependencies(Dictionary<Type, IManager> dependencies);

    void SetSoftDependencies(Dictionary<Type, IManager> dependencies);
}

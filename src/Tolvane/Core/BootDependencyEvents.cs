namespace Tolvane.Core;

/// <summary>
/// What the boot and its neighbours tell each other. The lists are process-wide: who subscribes removes itself,
/// and a restart drops what is left.
/// </summary>
public static class BootDependencyEvents
{
    /// <summary>Every manager is bound; the first content scene loads next.</summary>
    public static Action? BootDependenciesBoundSignal { get; set; }

    /// <summary>A manager starts next. Who throws here keeps it from starting.</summary>
    public static Action<IManager>? ManagerStarting { get; set; }

    /// <summary>A manager has done all of its start. Who throws here makes that start a failed one.</summary>
    public static Action<IManager>? ManagerStarted { get; set; }

    /// <summary>Per cent, 0 to 100.</summary>
    public static Action<int>? OnLoadingBarProgressChanged { get; set; }

    /// <summary>The bar shows 100.</summary>
    public static Action? OnLoadingBarUiCompleted { get; set; }

    /// <summary>The bar shall run back to 0.</summary>
    public static Action? OnLoadingBarUiRestart { get; set; }

    /// <summary>The bar has run back to 0.</summary>
    public static Action? OnLoadingBarUiRestartComplete { get; set; }

    /// <summary>The one way to ask for a restart; the text names who asks.</summary>
    public static Action<string>? OnRestartGame { get; set; }

    /// <summary>True when the game goes to the background, false when it comes back.</summary>
    public static Action<bool>? OnApplicationPauseEvent { get; set; }

    /// <summary>Stops the graph and the boot at their next step. Set by a request to restart, cleared by the next boot.</summary>
    public static bool ShouldRestartGame { get; set; }

    internal static void Clear()
    {
        BootDependenciesBoundSignal = null;
        ManagerStarting = null;
        ManagerStarted = null;
        OnLoadingBarProgressChanged = null;
        OnLoadingBarUiCompleted = null;
        OnLoadingBarUiRestart = null;
        OnLoadingBarUiRestartComplete = null;
        OnRestartGame = null;
        OnApplicationPauseEvent = null;
        ShouldRestartGame = false;
    }
}

using Engine.Running;
using Engine.Timing;

namespace Engine.Hosting;

/// <summary>
/// Pause, focus and quit. Paused means minimised, hidden, suspended or closing, never merely out of focus. While
/// paused no frame work runs; main-thread continuations go on, so that saves finish.
/// </summary>
public sealed class LifeCycle(GameClock clock)
{
    private readonly List<Func<Task>> _closing = [];

    /// <summary>True when the game goes to the background, false when it returns; false once after the start.</summary>
    public event Action<bool>? PauseChanged;

    public event Action<bool>? FocusChanged;

    public event Action? Quitting;

    public bool IsPaused { get; private set; }

    /// <summary>The player's keys go to the game; true until the system says otherwise.</summary>
    public bool IsFocused { get; private set; } = true;

    public bool IsQuitting { get; private set; }

    /// <summary>Work that the end of the program waits for, a few seconds at most.</summary>
    public void BeforeClose(Func<Task> work) => _closing.Add(work);

    /// <summary>Takes back what was given to <see cref="BeforeClose"/>.</summary>
    public void NotBeforeClose(Func<Task> work) => _closing.Remove(work);

    /// <summary>Asks the window loop to close the game.</summary>
    public void RequestQuit() => QuitRequested = true;

    public bool QuitRequested { get; private set; }

    internal void Pause(bool paused, DateTimeOffset? at = null)
    {
        if (IsPaused == paused)
            return;

        IsPaused = paused;
        Raise(PauseChanged, paused, at);
    }

    internal void Focus(bool focused)
    {
        IsFocused = focused;
        Raise(FocusChanged, focused, null);
    }

    internal void RaiseFirstResume() => Raise(PauseChanged, false, null);

    /// <summary>Pause, then quit; answers the work to wait for.</summary>
    internal Task[] Quit()
    {
        if (IsQuitting)
            return [];

        IsQuitting = true;
        Pause(true);
        Guarded.RunAll(Quitting, this);
        return _closing.Select(work => Start(work)).ToArray();
    }

    private void Raise(Action<bool>? listeners, bool value, DateTimeOffset? at)
    {
        // The zone is remembered by the runtime; the device may have travelled since.
        TimeZoneInfo.ClearCachedData();
        clock.HeldAt = at;
        foreach (var listener in (listeners?.GetInvocationList() ?? []).Cast<Action<bool>>())
            Guarded.Run(() => listener(value), listener.Target);
        clock.HeldAt = null;
    }

    private static async Task Start(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception exception)
        {
            GameHost.Report(exception, null);
        }
    }
}

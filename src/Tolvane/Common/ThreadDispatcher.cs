using System.Collections;
using Engine.Hosting;
using Engine.Scene;

namespace Tolvane.Common;

/// <summary>
/// Brings work from any thread to the main thread, in the next frame, and hosts routines that belong to no screen.
/// Every boot makes it anew; what was still pending is dropped.
/// </summary>
public sealed class ThreadDispatcher : Component
{
    private const string ObjectName = "ThreadDispatcher";

    private static readonly Lock BacklogLock = new();
    private static ThreadDispatcher? _instance;
    private static SceneRoot? _scene;
    private static volatile bool _queued;
    private static List<Action?> _backlog = new(8);
    private static List<Action?> _actions = new(8);

    private readonly CancellationTokenSource _destroyed = new();

    /// <summary>Cancelled when the present dispatcher ends.</summary>
    public static CancellationToken DestroyCancellationToken => _instance?._destroyed.Token ?? new CancellationToken(canceled: true);

    public static void TryCreateInstance()
    {
        if (_instance.Alive())
        {
            _actions.Clear();
            _instance.StopRoutines();
            GameHost.Require().Stage.Unload(_scene!);
        }

        lock (BacklogLock)
            _backlog.Clear();
        _scene = GameHost.Require().Stage.AddScene(ObjectName);
        _instance = _scene.Node.Add<ThreadDispatcher>();
    }

    public static void RunOnMainThread(Action? action)
    {
        lock (BacklogLock)
        {
            _backlog.Add(action);
            _queued = true;
        }

        WakeGame();
    }

    /// <summary>Starts the routine in the next frame.</summary>
    public static void RunOnMainThread(IEnumerator routine) => RunOnMainThread(() => _instance!.StartRoutine(routine));

    /// <summary>Runs an action after a delay, once or again and again. It cannot be called back.</summary>
    /// <param name="action">What to run.</param>
    /// <param name="initialDelay">Seconds of frame time.</param>
    /// <param name="repeatingDelay">Seconds between two runs of a repeating action.</param>
    /// <param name="unscaledTime">Whether the time scale is left out.</param>
    /// <param name="repeating">Whether it runs more than once.</param>
    public static void InvokeOnMainThread(
        Action? action, float initialDelay, float repeatingDelay = 0, bool unscaledTime = true, bool repeating = false) =>
        RunOnMainThread(repeating
            ? Repeat(action, initialDelay, repeatingDelay, unscaledTime)
            : RunOnce(action, initialDelay, unscaledTime));

    /// <summary>Runs the action at once, on this thread, unless the dispatcher is gone.</summary>
    public static void RunAsync(Action? action)
    {
        if (!DestroyCancellationToken.IsCancellationRequested)
            action?.Invoke();
    }

    /// <inheritdoc cref="RunAsync(Action)"/>
    public static void RunAsync(Action<object?>? action, object? state)
    {
        if (!DestroyCancellationToken.IsCancellationRequested)
            action?.Invoke(state);
    }

    protected override double NextUpdate => _queued ? 0 : double.PositiveInfinity;

    protected override void OnUpdate()
    {
        if (!_queued)
            return;
        lock (BacklogLock)
        {
            (_backlog, _actions) = (_actions, _backlog);
            _queued = false;
        }

        for (var i = 0; i < _actions.Count; i++)
            Run(_actions[i]);
        _actions.Clear();
    }

    protected override void OnDestroyed() => _destroyed.Cancel();

    /// <summary>At rest it sleeps until somebody calls.</summary>
    private static void WakeGame()
    {
        if (GameHost.Current?.MainThread is { IsCurrent: false } game)
            game.Post(static _ => { }, null);
    }

    /// <summary>An action can be a whole web request: the failure of one must not lose the others.</summary>
    private static void Run(Action? action) => Guard.Run(() => action?.Invoke());

    private static IEnumerator RunOnce(Action? action, float delay, bool unscaledTime)
    {
        while (delay > 0)
        {
            yield return null;
            delay -= FrameTime(unscaledTime);
        }

        action?.Invoke();
    }

    private static IEnumerator Repeat(Action? action, float remaining, float interval, bool unscaledTime)
    {
        if (remaining < 0 || interval <= 0)
            yield break;
        if (remaining == 0)
        {
            remaining = interval;
            action?.Invoke();
        }

        while (true)
        {
            yield return null;
            for (remaining -= FrameTime(unscaledTime); remaining <= 0; remaining += interval)
                action?.Invoke();
        }
    }

    private static float FrameTime(bool unscaled)
    {
        var clock = GameHost.Require().Clock;
        return unscaled ? clock.UnscaledFrameDelta : clock.FrameDelta;
    }
}

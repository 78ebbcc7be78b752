using Engine.Running;
using Engine.Scene;
using Engine.Timing;

namespace Engine.Hosting;

/// <summary>The fixed order of a frame.</summary>
public sealed partial class GameHost
{
    private CancellationTokenSource _run = null!;
    private Action? _restart;
    private readonly Cleaning _cleaning = new();

    internal ComponentLoop Components { get; }

    internal FrameTimers Timers { get; private set; } = null!;

    /// <summary>
    /// While true, frames follow each other without waiting for the display: a boot that yields once a frame is not
    /// slowed down by the screen.
    /// </summary>
    public bool RunsFree { get; set; }

    /// <summary>Something visible has changed: the next frame draws.</summary>
    public void RequestDraw() => Stage.RequestDraw();

    /// <summary>
    /// One frame of the given length. A paused game only runs main-thread continuations.
    /// </summary>
    /// <param name="seconds">What has passed since the last one.</param>
    /// <param name="isRested">The game has slept so long, and did not merely come late.</param>
    public void Step(double seconds, bool isRested = false)
    {
        Clock.Look();
        Audio.IsPaused = Life.IsPaused;
        if (Life.IsPaused)
        {
            StepPaused();
            return;
        }

        Clock.Advance(seconds, isRested);
        Components.BeginFrame();
        DispatchInput();
        Timers.Step();
        MainThread.Pump();
        Components.Start();
        Components.Update();
        Routines.StepFrame();
        StepMotion();
        MainThread.Pump(); // who awaited the end of a movement goes on before anything is drawn
        Components.LateUpdate();
        Stage.DestroyDue(Clock.Time);
        Layout.Run();
        DrawIfNeeded();
        if (Clock.FrameCount == 1)
            Life.RaiseFirstResume();
        if (_restart != null)
            RestartNow();
    }

    private void StepPaused()
    {
        Input.Interrupt();
        Timers.Step();
        MainThread.Pump();
    }

    private void DrawIfNeeded()
    {
        if (Renderer.IsHeld)
            return;

        var isResting = !Stage.IsDrawRequested && Renderer.Left(Clock.Unscaled) > 0;
        _stillFrames = isResting ? _stillFrames + 1 : 0;
        if (IsStill)
            _cleaning.Step();
        if (isResting)
            return;

        Stage.IsDrawRequested = false;
        Draw();
    }

    private void RestartNow()
    {
        var boot = _restart!;
        _restart = null;
        EndRun();
        Stage.Clear(includingPersistent: false);
        BeginRun();
        boot();
    }

    private void BeginRun()
    {
        _run = new CancellationTokenSource();
        MainThread = new MainThread(() => Called?.Invoke());
        SynchronizationContext.SetSynchronizationContext(MainThread);
        Routines = Part<RoutineRunner>.Set(new RoutineRunner(Clock));
        Timers = Part<FrameTimers>.Set(new FrameTimers(Clock));
        BeginServices();
    }

    private void EndRun()
    {
        _run.Cancel();
        EndServices();
        Timers.CancelAll();
        MainThread.Close();
    }
}

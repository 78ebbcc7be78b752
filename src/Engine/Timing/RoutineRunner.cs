using System.Collections;
using Engine.Scene;

namespace Engine.Timing;

/// <summary>Steps all running routines once a frame, oldest first.</summary>
public sealed class RoutineRunner(GameClock clock)
{
    private readonly List<Routine> _running = [];

    internal Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps, clock.FrameCount);
        if (owner.IsDestroyed || !owner.Node.ActiveInHierarchy)
        {
            routine.Stop();
            return routine;
        }

        // Known before its first step, which may switch its own node off.
        _running.Add(routine);
        Step(routine);
        return routine;
    }

    internal void StopAll(Component owner)
    {
        foreach (var routine in _running)
            if (routine.Owner == owner)
                routine.Stop();
    }

    internal void StepFrame()
    {
        var count = _running.Count;
        for (var i = 0; i < count; i++)
            if (_running[i].IsRunning && !BeganNow(_running[i]))
                Step(_running[i]);
        _running.RemoveAll(routine => !routine.IsRunning);
    }

    /// <summary>The length of this frame has passed before the routine began, so it must not count for its waits.</summary>
    private bool BeganNow(Routine routine) => routine.FirstFrame == clock.FrameCount;

    private void Step(Routine routine)
    {
        try
        {
            routine.Step(clock);
        }
        catch (Exception exception)
        {
            routine.Stop();
            Hosting.GameHost.Report(exception, routine.Owner);
        }
    }
}

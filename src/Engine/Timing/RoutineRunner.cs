using System.Collections;
using Engine.Running;

namespace Engine.Timing;

/// <summary>Steps all running routines once a frame, oldest first.</summary>
public sealed class RoutineRunner(GameClock clock)
{
    private readonly List<Routine> _running = [];

    /// <summary>Seconds until the first has to be looked at; infinite without any.</summary>
    internal double Left
    {
        get
        {
            var left = double.PositiveInfinity;
            foreach (var routine in _running)
                left = Math.Min(left, routine.Left(clock));
            return left;
        }
    }

    /// <param name="owner">Whose end is the routine's, too.</param>
    /// <param name="canRun">False ends it before its first step.</param>
    internal Routine Start(object owner, IEnumerator steps, bool canRun)
    {
        var routine = new Routine(owner, steps, clock.FrameCount);
        if (!canRun)
        {
            routine.Stop();
            return routine;
        }

        // Known before its first step, which may switch its own node off.
        _running.Add(routine);
        Step(routine);
        return routine;
    }

    internal void StopAll(object owner)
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
            Guarded.Report(exception, routine.Owner);
        }
    }
}

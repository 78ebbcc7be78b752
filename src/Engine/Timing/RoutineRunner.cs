using System.Collections;
using Engine.Scene;

namespace Engine.Timing;

/// <summary>Steps all running routines once a frame, oldest first.</summary>
public sealed class RoutineRunner(GameClock clock)
{
    private readonly List<Routine> _running = [];

    internal Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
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

    internal void StepFrame() => StepThose(atEndOfFrame: false);

    internal void StepEndOfFrame() => StepThose(atEndOfFrame: true);

    private void StepThose(bool atEndOfFrame)
    {
        // Routines started by a step wait for the next frame.
        var count = _running.Count;
        for (var i = 0; i < count; i++)
            if (_running[i].IsRunning && _running[i].WaitsForEndOfFrame == atEndOfFrame)
                Step(_running[i]);
        _running.RemoveAll(routine => !routine.IsRunning);
    }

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

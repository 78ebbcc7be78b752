using Engine.Running;
using Engine.Scene;
using Engine.Timing;

namespace Engine.Motion;

/// <summary>
/// Advances tweens, sequences and feedback players once a frame, oldest first. In a window without focus the endless ones
/// hold still: nobody looks, and the machine may rest.
/// </summary>
internal sealed class MotionRunner(GameClock clock, Func<bool> isFocused)
{
    private readonly List<(IMotion Motion, long Frame)> _running = [];

    public int Count => _running.Count;

    /// <summary>False while all that runs holds still.</summary>
    public bool IsMoving
    {
        get
        {
            foreach (var (motion, _) in _running)
                if (Advances(motion))
                    return true;

            return false;
        }
    }

    public PropertyClaims Claims { get; } = new();

    /// <summary>The motion first advances in the next frame.</summary>
    public void Add(IMotion motion) => _running.Add((motion, clock.FrameCount));

    public void Step()
    {
        if (_running.Count == 0)
            return;

        var count = _running.Count;
        for (var i = 0; i < count && i < _running.Count; i++)
            if (_running[i].Frame < clock.FrameCount && Advances(_running[i].Motion))
                Advance(_running[i].Motion);
        _running.RemoveAll(static entry => entry.Motion.IsOver);
    }

    public void StopAll(EngineObject owner)
    {
        foreach (var (motion, _) in _running.ToArray())
            if (motion.Owner == owner)
                motion.Stop();
    }

    public void Clear()
    {
        _running.Clear();
        Claims.Clear();
    }

    private bool Advances(IMotion motion) => !motion.IsOver && (isFocused() || !motion.IsEndless);

    private void Advance(IMotion motion)
    {
        try
        {
            if (motion.Owner.IsDestroyed)
                motion.Stop();
            else
                motion.Advance(clock);
        }
        catch (Exception exception)
        {
            motion.Stop();
            Guarded.Report(exception, motion.Owner);
        }
    }
}

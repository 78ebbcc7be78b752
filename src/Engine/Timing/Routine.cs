/*
 * Runs an enumerator piece by piece, one Step a frame. A stack holds the nested enumerators, and
 * the top one is advanced until it yields something to wait for. That becomes a Wait, which is
 * begun once and then asked at each Step until it is over. Stop empties the stack and may be
 * called from within the running enumerator.
 */
using System.Collections;

namespace Engine.Timing;

/// <summary>A frame-stepped sequence that belongs to a component and ends with it.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> _steps = new();
    private Wait? _wait;

    internal Routine(object owner, IEnumerator steps, long firstFrame)
    {
        Owner = owner;
        FirstFrame = firstFrame;
        _steps.Push(steps);
    }

    public object Owner { get; }

    public bool IsRunning { get; private set; } = true;

    internal long FirstFrame { get; }

    /// <summary>Seconds until it has to be looked at.</summary>
    internal double Left(GameClock clock) => _wait?.Left(clock) ?? 0;

    public void Stop()
    {
        IsRunning = false;
        _steps.Clear();
        _wait = null;
    }

    /// <summary>Runs to the next wait. A nested enumerator or routine is run to its end first.</summary>
    internal void Step(GameClock clock)
    {
        // Asked just once per Step, because a wait in seconds counts down as it is asked.
        if (_wait != null && !_wait.IsOver(clock))
            return;

        _wait = null;
        while (IsRunning && _steps.Count > 0)
        {
            var current = _steps.Peek();
            if (!current.MoveNext())
            {
                // MoveNext may have called Stop, which leaves the stack empty.
                if (_steps.Count > 0 && _steps.Peek() == current)
                    _steps.Pop();
                // The outer enumerator goes on in the same frame; ending a nested one costs none.
                continue;
            }

            if (current.Current is IEnumerator nested)
            {
                _steps.Push(nested);
                continue;
            }

            _wait = WaitFor(current.Current);
            _wait.Begin(clock);
            return;
        }

        IsRunning = false;
    }

    /// <summary>
    /// Another routine is only watched here, not stepped. A task that failed or was cancelled
    /// counts as over, too. The exception for unknown values leaves Step and reaches its caller.
    /// </summary>
    private static Wait WaitFor(object? yielded) => yielded switch
    {
        null => Wait.Frame,
        Wait wait => wait,
        Routine other => Wait.Until(() => !other.IsRunning),
        Task task => Wait.Until(() => task.IsCompleted),
        var unknown => throw new InvalidOperationException($"A routine cannot wait for a {unknown.GetType().Name}."),
    };
}

/// <summary>What a routine can yield; null waits one frame as well.</summary>
public abstract class Wait
{
    /// <summary>
    /// One object serves all routines, as it keeps no state.
    /// </summary>
    public static Wait Frame { get; } = new FrameWait();

    /// <summary>Scaled seconds.</summary>
    public static Wait Seconds(float seconds) => new SecondsWait(seconds);

    /// <summary>The condition is tested once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new ConditionWait(condition);

    internal virtual void Begin(GameClock clock)
    {
    }

    internal abstract bool IsOver(GameClock clock);

    internal virtual double Left(GameClock clock) => GameClock.Soon;

    private sealed class FrameWait : Wait
    {
        /// <summary>
        /// The first question comes with the Step after the one that yielded, so the frame has
        /// already passed.
        /// </summary>
        internal override bool IsOver(GameClock clock) => true;
    }

    private sealed class ConditionWait(Func<bool> condition) : Wait
    {
        internal override bool IsOver(GameClock clock) => condition();
    }

    private sealed class SecondsWait(float seconds) : Wait
    {
        private float _left;

        /// <summary>
        /// Starts the count afresh, so the same object can be yielded again after it has ended.
        /// </summary>
        internal override void Begin(GameClock clock) => _left = seconds;

        internal override bool IsOver(GameClock clock)
        {
            // With 0.25 seconds and frames of 0.1, it is over at the third look; the 0.05 too much
            // is not carried over.
            _left -= clock.WaitDelta;
            return _left <= 0.00001f;
        }

        internal override double Left(GameClock clock) => _left / clock.Scale;
    }
}

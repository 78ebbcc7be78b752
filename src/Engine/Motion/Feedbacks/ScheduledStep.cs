/*
 * Follows one step through its runs and calls its Begin and Apply. _run is the index of the latest
 * run begun, -1 while the step still waits. MoveTo goes with the time and Finish jumps to the end;
 * once IsOver is set, both do nothing until Reset.
 */
using System.Numerics;

namespace Engine.Motion.Feedbacks;

/// <summary>A step at its time, and how far it has come.</summary>
internal sealed class ScheduledStep(FeedbackStep step, float start, bool isRepeat = false)
{
    private const float Tolerance = 0.00001f;

    private bool _isRepeat = isRepeat;
    private int _run = -1;

    public FeedbackStep Step => step;

    public float Start { get; set; } = start;

    public float Length { get; } = step.Duration * (Math.Max(0, step.Repeats) + 1);

    public bool IsOver { get; private set; }

    public bool IsRunning => _run >= 0 && !IsOver;

    /// <param name="time">Seconds since <see cref="Start"/>.</param>
    public void MoveTo(float time, bool backwards, Vector3 position, float intensity)
    {
        if (IsOver || time < -Tolerance)
            return;

        var isEndless = step.Repeats < 0 && step.Duration > 0;
        var isLast = !isEndless && time >= Length - Tolerance;
        // With Duration 0.5 and Repeats 2, time 0.7 gives run 1 and share 0.4. The last run is set
        // outright, since at time 1.5 the division would give 3, one run too many.
        var run = step.Duration <= 0 || isLast ? Math.Max(0, step.Repeats) : (int)((time + Tolerance) / step.Duration);
        // A long frame may cross several runs, and each of them still gets its Begin.
        while (_run < run)
            BeginRun(position, intensity);

        IsOver = isLast;
        var share = isLast ? 1 : Math.Clamp(time / step.Duration - run, 0, 1);
        step.Apply(backwards ? 1 - share : share);
    }

    public void Finish(bool backwards, Vector3 position, float intensity)
    {
        if (IsOver)
            return;

        if (_run < 0)
            BeginRun(position, intensity);
        IsOver = true;
        step.Apply(backwards ? 0 : 1);
    }

    public void Reset() => (_run, IsOver, _isRepeat) = (-1, false, true);

    /// <summary>It has failed: the others go on without it.</summary>
    public void GiveUp() => IsOver = true;

    private void BeginRun(Vector3 position, float intensity)
    {
        _run++;
        step.Begin(position, intensity, _isRepeat || _run > 0);
    }
}

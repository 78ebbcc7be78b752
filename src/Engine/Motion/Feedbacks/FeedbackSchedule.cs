using System.Numerics;

namespace Engine.Motion.Feedbacks;

/// <summary>When each step of a player runs, in seconds from the end of its initial delay.</summary>
internal sealed class FeedbackSchedule
{
    private readonly List<ScheduledStep> _entries = [];
    private float _from;

    public FeedbackSchedule(IReadOnlyList<FeedbackStep> steps, bool backwards = false)
    {
        IsBackwards = backwards;
        foreach (var step in steps)
            if (step.Active && (step.Chance >= 100 || Random.Shared.NextSingle() * 100 < step.Chance))
                Add(step);

        if (backwards)
            foreach (var entry in _entries)
                entry.Start = Length - entry.Start - entry.Length;
    }

    public List<ScheduledStep> Entries => _entries;

    /// <summary>Seconds until the last step ends; endless ones count once.</summary>
    public float Length { get; private set; }

    public bool IsBackwards { get; }

    /// <summary>It begins anew at <see cref="Length"/> until somebody stops it.</summary>
    public bool LoopsForEver { get; private set; }

    private void Add(FeedbackStep step)
    {
        switch (step)
        {
            case PauseStep pause:
                _from = (pause.AfterAll ? Length : _from) + pause.Delay + pause.Duration;
                Length = Math.Max(Length, _from);
                break;
            case LoopStep { Repeats: < 0 }:
                LoopsForEver = true;
                break;
            case LoopStep loop:
                Repeat(loop.Repeats);
                break;
            default:
                var entry = new ScheduledStep(step, _from + step.Delay);
                _entries.Add(entry);
                Length = Math.Max(Length, entry.Start + entry.Length);
                break;
        }
    }

    private void Repeat(int times)
    {
        var (once, count) = (Length, _entries.Count);
        for (var time = 1; time <= times; time++)
            for (var i = 0; i < count; i++)
                _entries.Add(new ScheduledStep(_entries[i].Step, _entries[i].Start + time * once, isRepeat: true));

        Length = _from = once * (times + 1);
    }
}

/// <summary>A step at its time, and how far it has come.</summary>
internal sealed class ScheduledStep(FeedbackStep step, float start, bool isRepeat = false)
{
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
        var run = step.Duration <= 0 || isLast ? Math.Max(0, step.Repeats) : (int)((time + Tolerance) / step.Duration);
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

        if (_run < 0 && !step.IsMomentary)
            BeginRun(position, intensity);
        IsOver = true;
        if (_run >= 0)
            step.Apply(backwards ? 0 : 1);
    }

    public void Reset() => (_run, IsOver, _isRepeat) = (-1, false, true);

    /// <summary>It has failed: the others go on without it.</summary>
    public void GiveUp() => IsOver = true;

    private const float Tolerance = 0.00001f;

    private void BeginRun(Vector3 position, float intensity)
    {
        _run++;
        step.Begin(position, intensity, _isRepeat || _run > 0);
    }
}

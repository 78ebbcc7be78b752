using System.Runtime.CompilerServices;
using Engine.Running;
using Engine.Scene;
using Engine.Timing;

namespace Engine.Motion;

/// <summary>A running movement or sequence.</summary>
public abstract class Movement : IMotion
{
    /// <summary>Sums of frame times may miss an end by this much.</summary>
    private protected const double Tolerance = 0.00001;

    private readonly float _delay;
    private double _time;
    private int _cycle;
    private int _cycles = 1;
    private bool _yoyo;
    private bool _begun;
    private bool _active;
    private Action? _completed;
    private TaskCompletionSource? _task;

    private protected Movement(EngineObject owner, float delay)
    {
        ArgumentNullException.ThrowIfNull(owner);
        Owner = owner;
        _delay = Math.Max(0, delay);
        Runner.Add(this);
    }

    public EngineObject Owner { get; }

    /// <summary>Running, or still waiting for its delay.</summary>
    public bool IsAlive => !IsOver;

    /// <summary>Total length in seconds, delay included; infinite for an endless loop.</summary>
    public float Duration => _cycles < 0 ? float.PositiveInfinity : _delay + _cycles * Length;

    /// <summary>Counted without the time scale.</summary>
    public bool Unscaled { get; set; }

    internal bool IsOver { get; private set; }

    /// <summary>Seconds of one cycle.</summary>
    private protected abstract float Length { get; }

    /// <summary>A sequence moves it.</summary>
    private bool IsPartOfSequence { get; set; }

    bool IMotion.IsEndless => IsEndless;

    bool IMotion.IsOver => IsOver || IsPartOfSequence;

    /// <summary>Plays it so many times; -1 for ever. With <paramref name="yoyo"/> every second time runs backwards.</summary>
    public Movement Loop(int cycles, bool yoyo = false)
    {
        _cycles = cycles;
        _yoyo = yoyo;
        return this;
    }

    /// <summary>Runs at the end, unless the owner (or the given one) is destroyed by then.</summary>
    public Movement OnComplete(Action action, EngineObject? owner = null)
    {
        Action guarded = () => RunFor(owner ?? Owner, action);
        if (IsOver)
            guarded();
        else
            _completed += guarded;
        return this;
    }

    /// <summary>Ends here; completion does not run.</summary>
    public void Stop()
    {
        if (IsOver)
            return;

        IsOver = true;
        Release();
        _task?.TrySetResult();
    }

    /// <summary>Jumps to the end, of an endless loop to the end of its cycle; completion runs.</summary>
    public void Complete()
    {
        if (!IsOver)
            Seek(_delay + (_cycles < 0 ? _cycle + 1 : _cycles) * (double)Length, isLast: true);
    }

    /// <summary>Ends when the movement is over, whichever way; the awaiting code goes on in the same frame.</summary>
    public Task AsTask()
    {
        if (IsOver)
            return Task.CompletedTask;

        _task ??= new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        return _task.Task;
    }

    public TaskAwaiter GetAwaiter() => AsTask().GetAwaiter();

    void IMotion.Advance(GameClock clock) => Seek(_time + (Unscaled ? clock.UnscaledDelta : clock.Delta));

    /// <summary>Goes on to a time from its start, delay included, and ends there if nothing is left.</summary>
    internal void Seek(double time, bool isLast = false)
    {
        if (Owner.IsDestroyed)
            Stop();
        _time = time;
        if (IsOver || (time < _delay - Tolerance && !isLast))
            return;

        Activate();
        isLast |= time >= Duration - Tolerance;
        ShowAt(time - _delay, isLast);
        if (isLast && !IsOver)
            End();
    }

    /// <summary>For a sequence that runs backwards: shows a moment, completes nothing.</summary>
    internal void SeekBack(double time)
    {
        if (_begun && !Owner.IsDestroyed)
            Show((float)Math.Clamp(time - _delay, 0, Length));
    }

    /// <summary>Back to before its start; what it moved returns to where it began.</summary>
    internal void Rewind()
    {
        if (_begun && !Owner.IsDestroyed)
            ShowStart();
        Release();
        _time = 0;
        _cycle = 0;
        _active = false;
        IsOver = false;
    }

    internal void JoinSequence()
    {
        if (IsPartOfSequence)
            throw new InvalidOperationException("A movement belongs to one sequence only.");

        IsPartOfSequence = true;
        Rewind();
    }

    /// <summary>Its delay has passed for the first time: note where it starts.</summary>
    private protected abstract void Begin();

    /// <param name="time">0 to <see cref="Length"/>.</param>
    private protected abstract void Show(float time);

    private protected abstract void ShowStart();

    /// <summary>Begins to write its value, again after each <see cref="Rewind"/>.</summary>
    private protected virtual void Claim()
    {
    }

    private protected virtual void Release()
    {
    }

    /// <summary>A later movement writes the value from now on. This one keeps its time and its completion.</summary>
    internal virtual void Lose()
    {
    }

    private protected virtual void NextCycle(bool backwards)
    {
    }

    private protected bool IsEndless => _cycles < 0;

    private protected static MotionRunner Runner => Part<MotionRunner>.Require();

    private static void RunFor(EngineObject owner, Action action)
    {
        if (!owner.IsDestroyed)
            Guarded.Run(action, owner);
    }

    private void Activate()
    {
        if (_active)
            return;

        _active = true;
        Claim();
        if (!_begun)
            Begin();
        _begun = true;
    }

    private void ShowAt(double time, bool isLast)
    {
        var length = Length;
        var cycle = isLast ? Math.Max(_cycle, _cycles - 1) : length <= 0 ? 0 : (int)((time + Tolerance) / length);
        for (; _cycle < cycle && !IsOver; _cycle++)
        {
            Show(IsBackwards(_cycle) ? 0 : length);
            NextCycle(IsBackwards(_cycle + 1));
        }

        var place = isLast ? length : (float)Math.Clamp(time - _cycle * (double)length, 0, length);
        if (!IsOver)
            Show(IsBackwards(_cycle) ? length - place : place);
    }

    private bool IsBackwards(int cycle) => _yoyo && cycle % 2 == 1;

    private void End()
    {
        IsOver = true;
        Release();
        _completed?.Invoke();
        _task?.TrySetResult();
    }
}

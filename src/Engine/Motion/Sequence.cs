/*
 * Plays its parts on one timeline by seeking each to the sequence's time minus the part's start.
 * Adding a part stretches the length and joins the part to the sequence, after which the runner no
 * longer advances it by itself. The base class calls Show within a cycle and NextCycle between
 * cycles, which picks the direction and rewinds the parts before a forward pass.
 */
using Engine.Scene;

namespace Engine.Motion;

/// <summary>Movements one after the other and side by side, with one completion.</summary>
public sealed class Sequence(EngineObject owner, float delay = 0) : Movement(owner, delay)
{
    private readonly List<(float At, Movement Movement)> _parts = [];
    private float _length;
    private float _lastAt;
    private bool _backwards;

    private protected override float Length => _length;

    /// <summary>After everything so far.</summary>
    public Sequence Chain(Movement next) => Insert(_lastAt = _length, next);

    /// <summary>Beside the last one added by <see cref="Chain"/>.</summary>
    public Sequence Group(Movement beside) => Insert(_lastAt, beside);

    public Sequence Wait(float seconds)
    {
        _length += Math.Max(0, seconds);
        // After a chained 0.5 s and a wait of 0.2 s this is 0.7, where a following Group starts.
        _lastAt = _length;
        return this;
    }

    public Sequence Call(Action action) => Chain(new Moment(Owner, action));

    /// <summary>At a time from the start.</summary>
    public Sequence Insert(float at, Movement movement)
    {
        // An infinite part would make the length infinite, and no later Chain could get a start
        // time.
        if (float.IsInfinity(movement.Duration))
            throw new ArgumentException("What never ends cannot be part of a sequence.", nameof(movement));

        movement.JoinSequence();
        _parts.Add((at, movement));
        _length = Math.Max(_length, at + movement.Duration);
        return this;
    }

    private protected override void Begin()
    {
    }

    private protected override void Show(float time)
    {
        if (_backwards)
            ShowBackwards(time);
        else
            foreach (var (at, movement) in _parts)
                if (time >= at - Tolerance && !IsOver)
                    movement.Seek(time - at, isLast: time >= at + movement.Duration - Tolerance);
    }

    private protected override void ShowStart()
    {
        // Last added first, so where two parts moved one value, the first added restores its start
        // last.
        for (var i = _parts.Count - 1; i >= 0; i--)
            _parts[i].Movement.Rewind();
    }

    private protected override void NextCycle(bool backwards)
    {
        _backwards = backwards;
        if (!backwards)
            ShowStart();
    }

    private void ShowBackwards(float time)
    {
        // Parts that ended before this time keep their end until the backward pass reaches them.
        for (var i = _parts.Count - 1; i >= 0; i--)
            if (time <= _parts[i].At + _parts[i].Movement.Duration)
                _parts[i].Movement.SeekBack(time - _parts[i].At);
    }

    /// <summary>A call at a point of time.</summary>
    private sealed class Moment(EngineObject owner, Action action) : Movement(owner, 0)
    {
        private protected override float Length => 0;

        /// <summary>
        /// Claim runs once per activation, so the action runs again after a rewind but not in a
        /// backward pass.
        /// </summary>
        private protected override void Claim() => action();

        private protected override void Begin()
        {
        }

        private protected override void Show(float time)
        {
        }

        private protected override void ShowStart()
        {
        }
    }
}

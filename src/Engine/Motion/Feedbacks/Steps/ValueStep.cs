using System.Numerics;

namespace Engine.Motion.Feedbacks;

/// <summary>Moves one value of its target along a curve, between what the curve's 0 and its 1 stand for.</summary>
public abstract class ValueStep<T> : FeedbackStep where T : struct
{
    private T _initial;
    private T _found;

    public Curve Course { get; set; } = Curve.Smooth;

    /// <summary>The value at the curve's 0; what the step finds when it begins, if not set.</summary>
    public T? RemapZero { get; set; }

    /// <summary>The value at the curve's 1.</summary>
    public T RemapOne { get; set; }

    /// <summary>Both ends are added to what the step finds when it begins.</summary>
    public bool Relative { get; set; }

    protected abstract T Value { get; set; }

    protected internal override void Initialize(FeedbackPlayer player)
    {
        base.Initialize(player);
        _initial = Value;
    }

    protected internal override void Begin(Vector3 position, float intensity)
    {
        if (!IsRepeat)
            _found = Value;
    }

    protected internal override void Apply(float share)
    {
        var (zero, one) = Relative
            ? (Add(_found, RemapZero ?? default), Add(_found, RemapOne))
            : (RemapZero ?? _found, RemapOne);
        Value = Mix(zero, one, Course.At(share));
    }

    protected internal override void RestoreInitialValues() => Value = _initial;

    protected abstract T Mix(T from, T to, float share);

    protected abstract T Add(T value, T more);
}

/// <summary>A step that moves a number.</summary>
public abstract class NumberStep : ValueStep<float>
{
    protected sealed override float Mix(float from, float to, float share) => float.Lerp(from, to, share);

    protected sealed override float Add(float value, float more) => value + more;
}

using Engine.Scene;

namespace Engine.Motion;

/// <summary>One value on its way. It starts from what it finds when its delay has passed.</summary>
internal sealed class ValueMovement<T> : Movement
{
    private readonly Func<T> _get;
    private readonly Action<T> _set;
    private readonly Func<T, T, float, T> _mix;
    private readonly T _to;
    private readonly float _seconds;
    private readonly Ease _ease;
    private T _from = default!;
    private bool _lost;

    public ValueMovement(
        EngineObject owner, Func<T> get, Action<T> set, Func<T, T, float, T> mix, T to, float seconds, Ease? ease, float delay)
        : base(owner, delay)
    {
        (_get, _set, _mix, _to, _seconds, _ease) = (get, set, mix, to, Math.Max(0, seconds), ease ?? Ease.OutQuad);
    }

    /// <summary>Whose property it writes; null where others may write beside it.</summary>
    public object? Target { get; init; }

    public MovedProperties Writes { get; init; }

    private protected override float Length => _seconds;

    /// <summary>Without length or delay there is nothing to wait for.</summary>
    public Movement Started()
    {
        if (Duration <= 0)
            Complete();
        return this;
    }

    internal override void Lose()
    {
        _lost = true;
        if (IsEndless)
            Stop();
    }

    private protected override void Begin() => _from = _get();

    private protected override void Show(float time) => Write(time >= _seconds ? 1 : time / _seconds);

    private protected override void ShowStart()
    {
        if (!_lost)
            _set(_from);
    }

    private protected override void Claim()
    {
        _lost = false;
        if (Target != null)
            Runner.Claims.Take(Target, Writes, this);
    }

    private protected override void Release()
    {
        if (Target != null)
            Runner.Claims.Drop(this);
    }

    private void Write(float share)
    {
        if (_lost)
            return;

        // Drawn curves end beside their last value by a hair.
        var eased = _ease.At(share);
        _set(_mix(_from, _to, share >= 1 && Math.Abs(eased - 1) < 0.001f ? 1 : eased));
    }
}

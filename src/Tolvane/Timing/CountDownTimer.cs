namespace Tolvane.Timing;

/// <summary>
/// A countdown that starts at once and reports to callbacks: the seconds left with each counted second
/// (not at construction), then its end.
/// </summary>
public sealed class CountDownTimer : CountDownEvent
{
    private readonly Action<long>? _onTimerChanged;
    private readonly Action? _onTimerEnded;

    public CountDownTimer(long countDownTime, bool useUnscaledTime, Action<long>? onTimerChanged, Action? onTimerEnd)
        : base(countDownTime, useUnscaledTime)
    {
        _onTimerChanged = onTimerChanged;
        _onTimerEnded = onTimerEnd;
    }

    protected override void OnTimeChanged(long remainingTime) => _onTimerChanged?.Invoke(remainingTime);

    protected override void OnTimeEnded() => _onTimerEnded?.Invoke();
}

using Tolvane.Common;

namespace Tolvane.Timing;

/// <summary>
/// A countdown of whole seconds that can be paused. At most one second counts a frame; what is left of a
/// long frame counts in the next ones.
/// </summary>
public abstract class CountDownEvent : ITimedEvent
{
    private const float NoTimedPause = -10;

    private readonly long _startSecondsPassed;
    private readonly bool _useUnscaledDeltaTime;
    private long _countDownTime;
    private float _deltaTime;
    private bool _isTimerPaused;
    private float _timerPausedForSeconds = NoTimedPause;
    private bool _isTimeCompleted;
    private long _appPauseTime;

    /// <param name="countDownTime">Length in seconds.</param>
    /// <param name="useUnscaledDeltaTime">Whether time in the background counts too.</param>
    /// <param name="startSecondsPassed">Offset of the end, in seconds.</param>
    /// <param name="autoStart">Otherwise it waits for <see cref="StartTimer"/>.</param>
    protected CountDownEvent(long countDownTime, bool useUnscaledDeltaTime, long startSecondsPassed = 0, bool autoStart = true)
    {
        _countDownTime = countDownTime;
        _useUnscaledDeltaTime = useUnscaledDeltaTime;
        _startSecondsPassed = startSecondsPassed;
        _isTimerPaused = !autoStart;
        if (autoStart)
            OnTimeChanged(countDownTime);
    }

    public long RemainingTime => _countDownTime - SecondsPassed;

    public long SecondsPassed { get; private set; }

    public double NextTick =>
        !_isTimerPaused ? 1 - _deltaTime : _timerPausedForSeconds == NoTimedPause ? double.PositiveInfinity : _timerPausedForSeconds;

    public virtual void OnTimeTick(float deltaTime)
    {
        if (_isTimerPaused)
            CountPause(deltaTime);
        else
            CountTime(deltaTime);
    }

    public virtual bool IsTimeCompleted() => _isTimeCompleted;

    /// <summary>Time in the background is reported, and may end the countdown, with the next counted second.</summary>
    public virtual void OnApplicationPaused(bool paused)
    {
        if (!_useUnscaledDeltaTime)
            return;
        var now = CommonUtil.GetCurrentTimestamp();
        if (!paused && _appPauseTime > 0)
            SecondsPassed += SavedTime.Between(_appPauseTime, now);
        _appPauseTime = paused ? now : 0;
    }

    public virtual void IncrementTimeViaCheats(long seconds) => SecondsPassed += seconds;

    public virtual void Dispose() => GC.SuppressFinalize(this);

    public void AddSeconds(long seconds) => _countDownTime += seconds;

    public void StartTimer() => _isTimerPaused = false;

    public void PauseTimer()
    {
        _isTimerPaused = true;
        _timerPausedForSeconds = NoTimedPause;
    }

    /// <param name="seconds">Frame time after which the countdown goes on by itself.</param>
    public void PauseTimerFor(float seconds)
    {
        _isTimerPaused = true;
        _timerPausedForSeconds = seconds;
    }

    public void ResumeTimer()
    {
        _isTimerPaused = false;
        OnTimerResumed();
    }

    protected abstract void OnTimeChanged(long remainingTime);

    protected abstract void OnTimeEnded();

    protected virtual void OnTimerResumed()
    {
    }

    protected virtual void OnSecondPassed() => OnTimeChanged(RemainingTime);

    private void CountPause(float deltaTime)
    {
        if (_timerPausedForSeconds == NoTimedPause)
            return;
        _timerPausedForSeconds -= deltaTime;
        if (_timerPausedForSeconds <= 0)
            ResumeTimer();
    }

    private void CountTime(float deltaTime)
    {
        _deltaTime += deltaTime;
        if (_deltaTime < 1)
            return;

        _deltaTime -= 1;
        SecondsPassed++;
        OnSecondPassed();
        _isTimeCompleted = SecondsPassed - _startSecondsPassed >= _countDownTime;
        if (_isTimeCompleted)
            OnTimeEnded();
    }
}

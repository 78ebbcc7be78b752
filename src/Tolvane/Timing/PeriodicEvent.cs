namespace Tolvane.Timing;

/// <summary>
/// Does something every <see cref="SecondsPerPeriod"/> counted seconds. At most one second counts a frame;
/// what is left of a long frame counts in the next ones. A period of 0 never ends.
/// </summary>
/// <param name="startSecondsPassed">Shifts the first period: it ends after this count modulo the period.</param>
public abstract class PeriodicEvent(long startSecondsPassed) : ITimedEvent
{
    private long _secondsPassed;
    private float _deltaTime;
    private bool _isTimeCompleted;

    public abstract long SecondsPerPeriod { get; }

    public abstract bool IsRepeating { get; }

    /// <summary>Its seconds are counted, not shown: nobody notices one that comes a little later.</summary>
    public virtual double NextTick => double.PositiveInfinity;

    /// <summary>Until the next second is counted.</summary>
    protected double SecondLeft => 1 - _deltaTime;

    protected long StartSecondsPassed { get; } = startSecondsPassed;

    public virtual void OnTimeTick(float deltaTime)
    {
        _deltaTime += deltaTime;
        if (_deltaTime < 1)
            return;

        _deltaTime -= 1;
        _secondsPassed++;
        var isPeriodOver = SecondsPerPeriod > 0 && (_secondsPassed - StartSecondsPassed) % SecondsPerPeriod == 0;
        if (isPeriodOver)
            OnPeriod();
        _isTimeCompleted = isPeriodOver && !IsRepeating;
    }

    public virtual bool IsTimeCompleted() => _isTimeCompleted;

    public virtual void OnApplicationPaused(bool paused)
    {
    }

    /// <summary>Moves the count only: a period that is jumped over does not come up.</summary>
    public virtual void IncrementTimeViaCheats(long seconds) => _secondsPassed += seconds;

    public virtual void Dispose() => GC.SuppressFinalize(this);

    protected abstract void OnPeriod();
}

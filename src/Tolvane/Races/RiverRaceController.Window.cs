using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Timing;

namespace Tolvane.Races;

/// <summary>The window in which races can be run, and the pause until the next one.</summary>
public abstract partial class RiverRaceController
{
    /// <summary>A week, and a day for those who travel.</summary>
    private const long LongestWait = CommonConstants.SECONDS_IN_WEEK + CommonConstants.SECONDS_IN_DAY;

    private Alarm? _eventTimer;
    private Alarm? _cooldownTimer;

    /// <summary>Told the seconds left of the window, every second.</summary>
    public Action<long>? OnEventTimerChangedAction { get; set; }

    public Action? OnEventTimerEndedAction { get; set; }

    /// <summary>A clock that was set back to before the window does not open it.</summary>
    public bool IsEventTimerActive => _eventTimer != null && RaceEndTime > CommonUtil.GetCurrentTimestamp();

    /// <summary>Seconds.</summary>
    public long EventRemainingTime => IsEventTimerActive ? RaceEndTime - CommonUtil.GetCurrentTimestamp() : 0;

    /// <summary>Closes the window now; the race stays as it is.</summary>
    public void EndEventForcefully()
    {
        if (_eventTimer != null)
            RiverRaceFileHandler.Change(race => race.RaceEndTime = CommonUtil.GetCurrentTimestamp());
        Detach(ref _eventTimer);
    }

    protected virtual void OnTimerChanged(long remainingTime) => OnEventTimerChangedAction?.Invoke(remainingTime);

    /// <summary>The window has closed. A race that still runs is over; what was won can be taken until the next window opens.</summary>
    protected virtual void OnCountDownTimerEnded()
    {
        Detach(ref _eventTimer);
        if (RaceCurrentState == RaceStateEnum.InProgress)
            UpdateRaceState(RaceStateEnum.Rewards);
        StartCooldownTimer();
        OnEventTimerEndedAction?.Invoke();
    }

    /// <summary>The clock was ahead when the race began, or its window. Some hours are borne: the race just waits for its start.</summary>
    private bool IsOfAnotherTime =>
        (RaceCurrentState == RaceStateEnum.InProgress && !SavedTime.CanEnd(RaceStartTime, CommonConstants.SECONDS_IN_DAY))
        || !SavedTime.CanEnd(RaceEndTime, LongestWait);

    /// <summary>A race that has begun keeps its end; otherwise the calendar decides.</summary>
    private void InitializeEventTimer()
    {
        if (IsOfAnotherTime)
            ForgetWindow();
        var isWaiting = RaceCurrentState == RaceStateEnum.NotStarted || RaceEndTime == 0;
        if (!isWaiting && RaceEndTime >= CommonUtil.GetCurrentTimestamp())
            SetEventTimer();
        else if (isWaiting && IsWindowOpen())
            StartEventTimer();
        else
            StartCooldownTimer();
    }

    /// <summary>The race begins anew. What was won stays.</summary>
    private void ForgetWindow()
    {
        Detach(ref _eventTimer);
        RiverRaceFileHandler.Change(race => race.RaceEndTime = 0);
        if (RaceCurrentState == RaceStateEnum.InProgress)
            UpdateRaceState(RaceStateEnum.NotStarted);
    }

    private void StartEventTimer()
    {
        if (_eventTimer != null)
            return;

        RiverRaceFileHandler.Change(race => race.RaceEndTime = RiverRaceConfigV2!.EventTimings.GetCurrent().End);
        SetEventTimer();
    }

    private void SetEventTimer() => Set(ref _eventTimer, new Alarm(RaceEndTime, OnTimerChanged, OnCountDownTimerEnded));

    private void StartCooldownTimer()
    {
        if (IsWindowOpen())
            OnCooldownTimerEnded();
        else
            Set(ref _cooldownTimer, new Alarm(RiverRaceConfigV2!.EventTimings.GetCurrent().Start, null, OnCooldownTimerEnded));
    }

    /// <summary>A new window has opened, and may be over again: whatever was left of the last one has expired.</summary>
    private void OnCooldownTimerEnded()
    {
        Detach(ref _cooldownTimer);
        UpdateRaceState(RaceStateEnum.NotStarted);
        if (IsWindowOpen())
            StartEventTimer();
        else
            StartCooldownTimer();
    }

    private bool IsWindowOpen() => RiverRaceConfigV2!.EventTimings.GetCurrent().Start <= CommonUtil.GetCurrentTimestamp();

    private static void Set(ref Alarm? timer, Alarm next)
    {
        Detach(ref timer);
        timer = next;
        DependencyProvider.Get<TimeManager>().AttachTimedEvent(next);
    }

    private static void Detach(ref Alarm? timer)
    {
        DependencyProvider.TryGetInstance<TimeManager>()?.DetachTimedEvent(timer);
        timer = null;
    }
}

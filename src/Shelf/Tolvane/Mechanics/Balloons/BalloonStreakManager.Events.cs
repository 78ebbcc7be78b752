using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Timing;

namespace Tolvane.Mechanics.Balloons;

/// <summary>
/// The calendar of the events. The first one runs from the first start to the next start day; all later ones are whole, with
/// a gap between them where the configuration wants one.
/// </summary>
public sealed partial class BalloonStreakManager
{
    private TimeManager? _timeManager;
    private CountDownTimer? _timer;
    private bool _isDisposed;

    private CycleState State
    {
        get
        {
            if (Config == null || Data.EventStartTimestamp == 0)
                return default;

            var (anchor, length) = (Data.AlignedCycleAnchor, Config.CycleLengthInSeconds);
            var since = CommonUtil.GetCurrentTimestamp() - (anchor > 0 ? anchor : Data.EventStartTimestamp);
            return anchor > 0 && since < 0
                ? new CycleState(true, true, -since, 0, length, Config.EventDurationInSeconds)
                : new CycleState(since >= 0, false, 0, length > 0 && since >= 0 ? since % length : 0, length, Config.EventDurationInSeconds);
        }
    }

    public override void SetSoftDependencies(Dictionary<Type, IManager> dependencies)
    {
        _timeManager = dependencies.Get<TimeManager>();
        AwaitNextChange();
    }

    public bool IsEventWindowActive() => State.IsEventWindow;

    /// <summary>Seconds; 0 while none runs.</summary>
    public long GetEventRemainingTimeInSeconds() => State.EventRemaining;

    /// <summary>Seconds until the next event; 0 while one runs.</summary>
    public long GetThresholdRemainingTimeInSeconds() => State.GapRemaining;

    /// <summary>Unix seconds.</summary>
    public long GetEventStartTimestamp() => Data.EventStartTimestamp;

    /// <summary>Begins the event that belongs to this moment, once. Within a gap that is the next one.</summary>
    public void CheckAndResetIfExpired()
    {
        if (Config == null)
            return;

        SetAnchor(Config);
        var (since, length) = (CommonUtil.GetCurrentTimestamp() - Data.AlignedCycleAnchor, Config.CycleLengthInSeconds);
        if (length <= 0 || since < 0)
            return;

        var cycle = since / length + (since % length < Config.EventDurationInSeconds ? 0 : 1);
        if (Data.EventCycleCount > cycle)
            return;

        _fileHandler.ClearEventData(Data.AlignedCycleAnchor + cycle * length);
        _fileHandler.Change(data => data.EventCycleCount = (int)cycle + 1);
        SignalBus.Fire(new BalloonStreakEventResetSignal(EventCycleCount));
    }

    /// <summary>The first time after the given one that falls on the start day, at its hour.</summary>
    private static long GetNextEventStartDayTimestamp(BalloonStreakConfig config, long from)
    {
        var local = CommonUtil.ConvertTimestampToDateTime(from);
        var start = local.Date.AddHours(config.EventStartHourLocal);
        start = start.AddDays((config.EventStartDay - start.DayOfWeek + 7) % 7);
        return CommonUtil.ConvertToTimestamp(start > local ? start : start.AddDays(7));
    }

    private void SetAnchor(BalloonStreakConfig config)
    {
        // During a gap the next event has begun already.
        if (SavedTime.IsFuture(Data.EventStartTimestamp - config.ThresholdBetweenEventsInSeconds))
            _fileHandler.Change(data => (data.EventStartTimestamp, data.AlignedCycleAnchor, data.EventCycleCount) = (0, 0, 0));
        if (Data.EventStartTimestamp == 0)
            _fileHandler.Change(data => data.EventStartTimestamp = CommonUtil.GetCurrentTimestamp());
        if (Data.AlignedCycleAnchor == 0)
            _fileHandler.Change(data => data.AlignedCycleAnchor = GetNextEventStartDayTimestamp(config, data.EventStartTimestamp));
    }

    /// <summary>Waits for the end of the event, or of the gap.</summary>
    private void AwaitNextChange()
    {
        _timeManager?.DetachTimedEvent(_timer);
        var seconds = State.EventRemaining + State.GapRemaining;
        if (_isDisposed || seconds <= 0)
            return;

        _timer = new CountDownTimer(seconds, useUnscaledTime: true, null, OnChange);
        _timeManager?.AttachTimedEvent(_timer);
    }

    /// <summary>The end of an event alone changes nothing: what was reached stays to be seen during the gap.</summary>
    private void OnChange()
    {
        if (_isDisposed)
            return;

        if (IsEventWindowActive())
            CheckAndResetIfExpired();
        AwaitNextChange();
    }
}

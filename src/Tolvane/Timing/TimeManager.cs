using Engine.Hosting;
using Tolvane.Core;

namespace Tolvane.Timing;

/// <summary>
/// Ticks every attached timed event once a frame, in the order of attachment. Who joins or leaves during a tick does
/// so when it ends. An event that throws ends the tick of that frame.
/// </summary>
public abstract class TimeManager : ComponentBaseManager
{
    /// <summary>Seconds by which the texts of countdowns may be late while nothing else moves.</summary>
    private const double Patience = 0.25;

    private readonly List<ITimedEvent> _periodicEvents = [];
    private readonly List<ITimedEvent> _toBeAddedEvents = [];
    private readonly HashSet<ITimedEvent> _toBeRemovedEvents = [];

    /// <summary>The local date changes while the game runs.</summary>
    public Action? DayChangedDuringSessionAction { get; set; }

    /// <summary>Seconds played before this start: the usual offset of periodic events.</summary>
    public abstract long SecondsSinceGameStart { get; }

    public long GetSecondsPassed() => SecondsSinceGameStart;

    /// <summary>Unix seconds, 0 until the first session has started.</summary>
    public abstract long GetSessionStartTime();

    /// <summary>Seconds over all runs.</summary>
    public abstract long GetTimeSpentInGame();

    /// <summary>The event is ticked from the frame after the present, or next, tick.</summary>
    public void AttachTimedEvent(ITimedEvent timedEvent)
    {
        if (!_toBeAddedEvents.Contains(timedEvent))
            _toBeAddedEvents.Add(timedEvent);
    }

    /// <summary>The event is ticked no more, and disposed when the present, or next, tick ends.</summary>
    public void DetachTimedEvent(ITimedEvent? timedEvent)
    {
        if (timedEvent == null)
            return;
        // One that has not joined yet never will.
        _toBeAddedEvents.Remove(timedEvent);
        if (_periodicEvents.Contains(timedEvent))
            _toBeRemovedEvents.Add(timedEvent);
    }

    public void IncrementTimeViaCheats(long seconds) => _periodicEvents.ForEach(timed => timed.IncrementTimeViaCheats(seconds));

    public override void Dispose() => _periodicEvents.Clear();

    protected void NotifyPaused(bool paused) => _periodicEvents.ForEach(timed => timed.OnApplicationPaused(paused));

    /// <summary>Those that are due shortly after each other share a frame.</summary>
    protected override double NextUpdate
    {
        get
        {
            var first = double.PositiveInfinity;
            foreach (var timed in _periodicEvents)
                first = Math.Min(first, timed.NextTick);

            var next = first;
            foreach (var timed in _periodicEvents)
                if (timed.NextTick <= first + Patience)
                    next = Math.Max(next, timed.NextTick);
            return _toBeAddedEvents.Count + _toBeRemovedEvents.Count > 0 ? 0 : next;
        }
    }

    protected override void OnUpdate()
    {
        var frame = GameHost.Require().Clock.FrameDelta;
        foreach (var timed in _periodicEvents)
            if (!_toBeRemovedEvents.Contains(timed))
                timed.OnTimeTick(frame);
        RemoveEnded();
        AddWaiting();
    }

    private void RemoveEnded()
    {
        foreach (var timed in _periodicEvents)
            if (timed.IsTimeCompleted())
                _toBeRemovedEvents.Add(timed);
        if (_toBeRemovedEvents.Count == 0)
            return;

        foreach (var timed in _toBeRemovedEvents)
            timed.Dispose();
        _periodicEvents.RemoveAll(_toBeRemovedEvents.Contains);
        _toBeRemovedEvents.Clear();
    }

    private void AddWaiting()
    {
        if (_toBeAddedEvents.Count == 0)
            return;

        _periodicEvents.AddRange(_toBeAddedEvents.Except(_periodicEvents));
        _toBeAddedEvents.Clear();
    }
}

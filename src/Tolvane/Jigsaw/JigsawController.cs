using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Timing;

namespace Tolvane.Jigsaw;

/// <summary>
/// Events in which the player puts pictures together from pieces. Knows which one is running, and keeps what the player has
/// done in the one started last. Without a calendar no event ever runs.
/// </summary>
public abstract partial class JigsawController(JigsawFileHandler fileHandler) : BaseManager
{
    private readonly TimeManager _timeManager = DependencyProvider.Get<TimeManager>();
    private JigsawConfig _config = new();
    private Alarm? _eventTimer;
    private Alarm? _cooldownTimer;

    /// <summary>Told the seconds left of the event, every second.</summary>
    public Action<long>? OnEventTimerChangedAction { get; set; }

    public Action? OnEventTimerEndedAction { get; set; }

    /// <summary>Told the seconds until the next event, every second.</summary>
    public Action<long>? OnCooldownTimerChangedAction { get; set; }

    /// <summary>The pause between two events is over, and the new one runs.</summary>
    public Action? OnCooldownTimerEndedAction { get; set; }

    /// <summary>-1 while none runs.</summary>
    public int CurrentEventIndex { get; private set; } = -1;

    public int NextEventIndex { get; private set; }

    public string JigsawEventName => GetJigsawEventName(CurrentEventIndex);

    public bool IsEventTimerActive => CurrentEventIndex >= 0 && EventRemainingTime > 0;

    /// <summary>Seconds.</summary>
    public long EventRemainingTime => _eventTimer?.SecondsUntil ?? 0;

    /// <summary>It begins within a week.</summary>
    public bool CanDownloadNextEvent => Find(NextEventIndex) is { } next
        && next.Time.GetEventStartTimestamp() - CommonUtil.GetCurrentTimestamp() < 7 * CommonConstants.SECONDS_IN_DAY;

    protected JigsawRuntimes JigsawRuntimes { get; private set; } = new();

    protected int EventCount => _config.Events.Count;

    public override async Task Initialize()
    {
        JigsawRuntimes = DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<JigsawRuntimes>();
        var assets = DependencyProvider.Get<AssetProvider>();
        if (!await assets.CheckForAsset(JigsawConfigAsset.Key))
            return;

        var config = (await assets.LoadAssetDataAsync<JigsawConfigAsset>(JigsawConfigAsset.Key))?.JigsawConfig ?? new JigsawConfig();
        await fileHandler.AsyncLoadDataAndRegisterHandler();
        // A date that does not exist fails here, before anything relies on the calendar.
        config.FindEvents(CommonUtil.GetCurrentTimestamp());
        _config = config;
        FollowCalendar();
    }

    public override void Dispose()
    {
        _timeManager.DetachTimedEvent(_eventTimer);
        _timeManager.DetachTimedEvent(_cooldownTimer);
        fileHandler.Dispose();
    }

    public string GetJigsawEventName(int eventId) => Find(eventId)?.JigsawEventName ?? "";

    public abstract bool IsFeatureUnlocked();

    /// <summary>An event has become the current one, or was it already at the start.</summary>
    protected virtual void StartEventTimer() =>
        Restart(ref _eventTimer, Find(CurrentEventIndex)!.Time.GetEventEndTimestamp(), OnEventTimerChanged, OnEventTimerEnded);

    private JigsawEvent? Find(int eventId) => eventId >= 0 && eventId < EventCount ? _config.Events[eventId] : null;

    private void FollowCalendar()
    {
        (CurrentEventIndex, NextEventIndex) = _config.FindEvents(CommonUtil.GetCurrentTimestamp());
        if (CurrentEventIndex >= 0)
            StartEventTimer();
        else if (Find(NextEventIndex) is { } next)
            Restart(ref _cooldownTimer, next.Time.GetEventStartTimestamp(), OnCooldownTimerChanged, OnCooldownTimerEnded);
    }

    private void Restart(ref Alarm? timer, long end, Action<long> onChanged, Action onEnded)
    {
        _timeManager.DetachTimedEvent(timer);
        timer = new Alarm(end, onChanged, onEnded);
        _timeManager.AttachTimedEvent(timer);
    }

    private void OnEventTimerChanged(long seconds) => OnEventTimerChangedAction?.Invoke(seconds);

    private void OnCooldownTimerChanged(long seconds) => OnCooldownTimerChangedAction?.Invoke(seconds);

    private void OnEventTimerEnded()
    {
        FollowCalendar();
        OnEventTimerEndedAction?.Invoke();
    }

    private void OnCooldownTimerEnded()
    {
        FollowCalendar();
        OnCooldownTimerEndedAction?.Invoke();
    }
}

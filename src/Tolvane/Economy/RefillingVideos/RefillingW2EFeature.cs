using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Timing;

namespace Tolvane.Economy.RefillingVideos;

/// <summary>
/// One offer that can be taken only so many times. It begins full; each view uses one, and one comes back after every
/// cooldown until it is full again, whether the game runs or not.
/// </summary>
/// <param name="runtimeName">Names the counter in the remote configuration and in the save file.</param>
public abstract class RefillingW2EFeature(string runtimeName)
{
    private const int SecondsInMinute = 60;

    private RefillingObjectData _data = new();
    private Action _markChanged = null!;
    private TimeManager _timeManager = null!;

    /// <summary>Told when a view has come back: how many there are now.</summary>
    public event Action<int>? OnRemainingCountChanged;

    /// <summary>Told every second while the counter is not full: seconds until the next view.</summary>
    public event Action<long>? OnTimerChanged;

    public string RuntimeName => runtimeName;

    /// <summary>Runs while the counter is not full.</summary>
    public CountDownEvent? CountDownEvent { get; private set; }

    protected abstract RefillingW2ERuntimeObject Settings { get; }

    private static long Now => CommonUtil.GetCurrentTimestamp();

    /// <summary>Seconds; remote values may hold parts of a minute, and must never stop time.</summary>
    private long Period => Math.Max(1, (long)MathF.Round(Settings.CoolDownDurationInMins * SecondsInMinute));

    public int GetRemainingCount() => _data.CurrentCount;

    /// <summary>Uses views. Nobody is told: the one who takes them refreshes what it shows.</summary>
    public void Deduct(int count)
    {
        if (CountDownEvent == null)
            BeginPeriod(Now);
        _data.CurrentCount -= count;
        _markChanged();
    }

    internal abstract void ReadSettings(RemoteConfigManager remoteConfig);

    internal void Begin(Dictionary<string, RefillingObjectData> records, TimeManager timeManager, Action markChanged)
    {
        (_timeManager, _markChanged) = (timeManager, markChanged);
        if (records.TryGetValue(runtimeName, out var known))
        {
            _data = known;
            Refresh();
            return;
        }

        _data = new RefillingObjectData { RuntimeName = runtimeName, FirstTriggerTimestamp = Now, CurrentCount = Settings.TotalCount };
        records[runtimeName] = _data;
    }

    internal void End() => StopCountDown();

    /// <summary>Gives back the views that are due.</summary>
    private void Refresh()
    {
        // The clock was turned back.
        _data.FirstTriggerTimestamp = Math.Min(_data.FirstTriggerTimestamp, Now);
        if (_data.CurrentCount < Settings.TotalCount)
            ReturnDueViews();
        if (_data.CurrentCount >= Settings.TotalCount)
            StopCountDown();
        _markChanged();
    }

    private void ReturnDueViews()
    {
        var due = (Now - _data.FirstTriggerTimestamp) / Period;
        _data.CurrentCount = (int)Math.Min(_data.CurrentCount + due, Settings.TotalCount);
        OnRemainingCountChanged?.Invoke(_data.CurrentCount);
        _data.FirstTriggerTimestamp += due * Period;
        if (_data.CurrentCount < Settings.TotalCount)
            BeginPeriod(_data.FirstTriggerTimestamp);
    }

    private void BeginPeriod(long start)
    {
        StopCountDown();
        _data.FirstTriggerTimestamp = start;
        CountDownEvent = new CountDownTimer(
            start + Period - Now, useUnscaledTime: true, seconds => OnTimerChanged?.Invoke(seconds), OnCountDownEnded);
        _timeManager.AttachTimedEvent(CountDownEvent);
    }

    /// <summary>Who has waited gets one, though the clock went back meanwhile.</summary>
    private void OnCountDownEnded()
    {
        _data.FirstTriggerTimestamp = Math.Min(_data.FirstTriggerTimestamp, Now - Period);
        Refresh();
        OnRemainingCountChanged?.Invoke(_data.CurrentCount);
    }

    private void StopCountDown()
    {
        if (CountDownEvent == null)
            return;

        _timeManager.DetachTimedEvent(CountDownEvent);
        CountDownEvent = null;
    }
}

/// <inheritdoc/>
public abstract class RefillingW2EFeature<T>(string runtimeName) : RefillingW2EFeature(runtimeName)
    where T : RefillingW2ERuntimeObject, new()
{
    public T Runtime { get; private set; } = new();

    protected override RefillingW2ERuntimeObject Settings => Runtime;

    internal override void ReadSettings(RemoteConfigManager remoteConfig) =>
        Runtime = remoteConfig.GetRemoteConfigData<T>(RuntimeName);
}

using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Timing;

namespace Numora.Screens.Features;

/// <summary>The one countdown of a button; a new one takes the place of the one before.</summary>
internal sealed class ButtonCountdown
{
    private readonly TimeManager _timeManager = DependencyProvider.Get<TimeManager>();
    private CountDownTimer? _timer;

    /// <param name="onChanged">Told the seconds left: at once, and then every second.</param>
    public void Start(long seconds, Action<long> onChanged, Action onEnded)
    {
        Stop();
        onChanged(seconds);
        _timer = new CountDownTimer(seconds, useUnscaledTime: true, onChanged, onEnded);
        _timeManager.AttachTimedEvent(_timer);
    }

    /// <param name="end">Local time.</param>
    public void StartUntil(DateTime end, Action<long> onChanged, Action onEnded) =>
        Start((long)CommonUtil.GetSecondsUntil(end), onChanged, onEnded);

    public void StartUntilMidnight(Action<long> onChanged, Action onEnded) =>
        Start((long)CommonUtil.GetSecondsUntilEndOfDay(), onChanged, onEnded);

    public void Stop()
    {
        _timer?.Dispose();
        _timeManager.DetachTimedEvent(_timer);
        _timer = null;
    }
}

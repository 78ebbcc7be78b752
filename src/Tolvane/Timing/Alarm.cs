using Tolvane.Common;

namespace Tolvane.Timing;

/// <summary>
/// Goes off when the clock has reached a time, never before, however long the device has slept in between. Until then it tells
/// every second how many are left. Whoever sets it detaches it.
/// </summary>
/// <param name="time">Unix seconds.</param>
public sealed class Alarm(long time, Action<long>? onTick, Action onReached) : PeriodicEvent(0)
{
    private bool _hasGoneOff;

    public override long SecondsPerPeriod => 1;

    public override bool IsRepeating => !_hasGoneOff;

    public override double NextTick => SecondLeft;

    protected override void OnPeriod()
    {
        var left = time - CommonUtil.GetCurrentTimestamp();
        if (left > 0)
        {
            onTick?.Invoke(left);
            return;
        }

        _hasGoneOff = true;
        onReached();
    }
}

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

    public long SecondsUntil => Math.Max(0, time - CommonUtil.GetCurrentTimestamp());

    protected override void OnPeriod()
    {
        if (SecondsUntil is > 0 and var left)
        {
            onTick?.Invoke(left);
            return;
        }

        _hasGoneOff = true;
        onReached();
    }
}

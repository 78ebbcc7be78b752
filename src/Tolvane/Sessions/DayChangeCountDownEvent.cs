/*
 * Counts down to the end of the local day, then announces the change and hands over to a fresh
 * countdown.
 */
using Tolvane.Common;
using Tolvane.Timing;

namespace Tolvane.Sessions;

/// <summary>Runs until local midnight, tells of the new day and starts anew.</summary>
public sealed class DayChangeCountDownEvent(TimeManager timeManager, long countDownTime)
    : CountDownEvent(countDownTime, useUnscaledDeltaTime: true)
{
    public static DayChangeCountDownEvent UntilMidnight(TimeManager timeManager) =>
        new(timeManager, (long)CommonUtil.GetSecondsUntilEndOfDay());

    protected override void OnTimeChanged(long remainingTime)
    {
    }

    protected override void OnTimeEnded()
    {
        timeManager.DayChangedDuringSessionAction?.Invoke();
        // This countdown is used up, so the next day needs a new instance with its own length.
        timeManager.AttachTimedEvent(UntilMidnight(timeManager));
    }
}

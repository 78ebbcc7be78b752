/*
 * Repeats Track.CheckAndSendTracking with a period of 30 seconds, starting from the seconds passed
 * to the constructor.
 */
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Tolvane.Sessions;

internal sealed class TrackSendPeriodicEvent(long startSecondsPassed) : PeriodicEvent(startSecondsPassed)
{
    public override long SecondsPerPeriod => 30;

    public override bool IsRepeating => true;

    protected override void OnPeriod() => Track.CheckAndSendTracking();
}

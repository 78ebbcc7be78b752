/*
 * Supplies a repeating period of 60 seconds and runs the given action at each OnPeriod.
 */
using Tolvane.Timing;

namespace Tolvane.CloudSave;

internal sealed class CloudSavePeriodicEvent(Action doOnPeriod, long startSecondsPassed) : PeriodicEvent(startSecondsPassed)
{
    public override long SecondsPerPeriod => 60;

    public override bool IsRepeating => true;

    protected override void OnPeriod() => doOnPeriod();
}

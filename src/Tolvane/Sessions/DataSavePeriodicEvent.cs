/*
 * Starts a save of all file data every 20 seconds through the data handler, without waiting for
 * one to finish.
 */
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Timing;

namespace Tolvane.Sessions;

/// <summary>The one periodic save.</summary>
internal sealed class DataSavePeriodicEvent(CommonDataHandler dataHandler, long startSecondsPassed)
    : PeriodicEvent(startSecondsPassed)
{
    public override long SecondsPerPeriod => 20;

    public override bool IsRepeating => true;

    protected override void OnPeriod() => dataHandler.SaveAllFileData().FireAndForgetSafeAsync(Dudodu.Instance);
}

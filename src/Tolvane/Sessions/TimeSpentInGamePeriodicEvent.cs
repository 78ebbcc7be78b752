using Tolvane.Common;
using Tolvane.Timing;

namespace Tolvane.Sessions;

/// <summary>Counts the time played, and leaves a sign of life for the case that the game is killed.</summary>
internal sealed class TimeSpentInGamePeriodicEvent(TimeSpentInGameFileHandler fileHandler, long startSecondsPassed)
    : PeriodicEvent(startSecondsPassed)
{
    public override long SecondsPerPeriod => 10;

    public override bool IsRepeating => true;

    protected override void OnPeriod() => fileHandler.Change(data =>
    {
        data.TimeSpentInGame += SecondsPerPeriod;
        data.LastPeriodicUpdateTime = CommonUtil.GetCurrentTimestamp();
    });
}

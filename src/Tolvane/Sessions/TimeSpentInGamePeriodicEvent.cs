using Engine.Hosting;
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
        var clock = GameHost.Require().Clock;
        data.TimeSpentInGame += SecondsPerPeriod;
        data.SecondsInDoubt = clock.IsDeviceBehind ? data.SecondsInDoubt + SecondsPerPeriod : 0;
        if (data.SecondsInDoubt >= TimeDataObject.LongestDoubt)
        {
            clock.RememberEnds();
            // The game may start anew right after the jump, with a pause that is told to have begun before it.
            data.LastRunEnd = CommonUtil.GetCurrentTimestamp();
        }

        data.LastPeriodicUpdateTime = CommonUtil.GetCurrentTimestamp();
    });
}

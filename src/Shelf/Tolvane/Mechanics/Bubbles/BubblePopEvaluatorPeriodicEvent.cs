using Tolvane.Timing;

namespace Tolvane.Mechanics.Bubbles;

/// <summary>Asks a bubble every so many seconds whether it wants to come.</summary>
public sealed class BubblePopEvaluatorPeriodicEvent(long startSecondsPassed, IBubble bubble, long secondsPerPeriod)
    : PeriodicEvent(startSecondsPassed)
{
    public override long SecondsPerPeriod => secondsPerPeriod;

    public override bool IsRepeating => true;

    protected override void OnPeriod() => bubble.AttemptPeriodicShow();
}

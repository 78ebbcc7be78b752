namespace Tolvane.Sequences.Velko.Steps;

/// <summary>Leads back to the last mark before it, or to the first step where there is none.</summary>
public sealed class LooperVelkoAction : PauseVelkoAction
{
    private int _numberOfLoopsLeft;

    /// <summary>Any pause is a mark.</summary>
    public bool LoopAtLastPause { get; init; } = true;

    public bool LoopAtLastLooperStart { get; init; } = true;

    public bool InfiniteLoop { get; init; }

    /// <summary>How often the steps up to here are played in all.</summary>
    public int NumberOfLoops { get; init; } = 2;

    public override bool LooperPause => true;

    internal bool LeadsBack => InfiniteLoop || _numberOfLoopsLeft > 0;

    internal bool LeadsBackTo(VelkoAction action) =>
        action.Active && (LoopAtLastPause && action.IsPause || LoopAtLastLooperStart && action.LooperStart);

    protected override void CustomReset() => _numberOfLoopsLeft = NumberOfLoops;

    protected override void CustomPlayAction()
    {
        _numberOfLoopsLeft--;
        base.CustomPlayAction();
    }
}

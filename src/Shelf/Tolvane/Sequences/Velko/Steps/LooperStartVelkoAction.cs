namespace Tolvane.Sequences.Velko.Steps;

/// <summary>A mark for loopers. It takes no time.</summary>
public sealed class LooperStartVelkoAction : PauseVelkoAction
{
    public override bool LooperStart => true;

    protected override Task Pause(CancellationToken token) => Task.CompletedTask;
}

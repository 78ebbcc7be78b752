using Engine.Hosting;

namespace Tolvane.Sequences.Actions;

/// <summary>Waits until the player has done something, but not longer than a time.</summary>
public sealed class WaitForTimeOrNextGameAction : WaitForNextGameAction
{
    private double _end;

    /// <summary>Scaled game time.</summary>
    public float DurationInSeconds { get; init; }

    protected override bool IsOver => base.IsOver || GameHost.Require().Clock.Time >= _end;

    protected override void StartGameAction(bool isPartOfSubSequence)
    {
        _end = GameHost.Require().Clock.Time + DurationInSeconds;
        base.StartGameAction(isPartOfSubSequence);
    }
}

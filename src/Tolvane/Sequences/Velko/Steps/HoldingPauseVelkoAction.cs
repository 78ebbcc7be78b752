namespace Tolvane.Sequences.Velko.Steps;

/// <summary>A pause that begins once all steps before it are over. One belongs after each wait for the player.</summary>
public sealed class HoldingPauseVelkoAction : PauseVelkoAction
{
    public override bool HoldingPause => true;
}

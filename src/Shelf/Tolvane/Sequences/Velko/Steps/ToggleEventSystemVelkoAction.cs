using Engine.Hosting;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>Takes all input from the player, or gives it back. The end of the sequence always gives it back.</summary>
public sealed class ToggleEventSystemVelkoAction : VelkoAction
{
    public bool BlockInput { get; init; } = true;

    protected override void CustomPlayAction()
    {
        GameHost.Require().Input.Enabled = !BlockInput;
        MarkAsCompleted();
    }

    protected override void CustomStopAction() => GiveBack();

    protected override void OnDestroy() => GiveBack();

    private static void GiveBack()
    {
        if (GameHost.Current is { } game)
            game.Input.Enabled = true;
    }
}

using Engine.Timing;
using Tolvane.Screens;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>
/// Waits until a screen of exactly this type has come in. Where the player ends up on another one, the sequence ends: it
/// would wait for ever.
/// </summary>
public sealed class WaitForScreenOpenAction : VelkoAction
{
    private const float BetweenLooks = 0.01f;

    public required Type ZumScreen { get; init; }

    protected override void CustomPlayAction() => Run(async () =>
    {
        var former = ScreenManager.GetTopScreen();
        while (ScreenManager.GetTopScreen() is not { IsIntroCompleted: true } screen || screen.GetType() != ZumScreen)
        {
            if (ScreenManager.GetTopScreen() is { IsIntroCompleted: true } other && other != former)
            {
                Owner?.StopSequencer();
                return;
            }

            await Delay.Seconds(BetweenLooks, Life);
        }

        MarkAsCompleted();
    });
}

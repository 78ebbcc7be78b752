using Engine.Timing;
using Tolvane.Containers;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>Holds up the steps after it for some seconds.</summary>
public class PauseVelkoAction : VelkoAction
{
    private float _seconds;

    public float PauseDuration { get; init; } = 1;

    /// <summary>In place of the duration: whole seconds, drawn anew for each run.</summary>
    public MinMax? RandomPauseDuration { get; init; }

    public override bool IsPause => true;

    protected internal override Task Pause(CancellationToken token) => Delay.Seconds(_seconds, token);

    protected override Task CustomInitialization(VelkoSequencer owner)
    {
        _seconds = RandomPauseDuration?.GetRandom() ?? PauseDuration;
        return Task.CompletedTask;
    }

    protected override void CustomPlayAction() => Run(async () =>
    {
        await Pause(Life);
        MarkAsCompleted();
    });
}

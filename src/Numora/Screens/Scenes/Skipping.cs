using Engine.Timing;

namespace Numora.Screens.Scenes;

/// <summary>Lets a player who has seen enough end a scene: whatever waits goes on at once.</summary>
/// <param name="life">Cancelled when the scene is gone; who waits then does not go on.</param>
internal sealed class Skipping(CancellationToken life)
{
    private readonly CancellationTokenSource _skip = CancellationTokenSource.CreateLinkedTokenSource(life);

    public bool IsSkipped { get; private set; }

    public void Skip()
    {
        IsSkipped = true;
        _skip.Cancel();
    }

    /// <summary>Throws where the scene has gone, which ends the sequence that calls it: needed after other waits than those below.</summary>
    public void RequireLife()
    {
        if (life.IsCancellationRequested)
            throw new TaskCanceledException();
    }

    /// <summary>Scaled seconds, or until the player skips.</summary>
    public async Task Wait(float seconds)
    {
        RequireLife();
        if (IsSkipped)
            return;

        try
        {
            await Delay.Seconds(seconds, _skip.Token);
        }
        catch (OperationCanceledException) when (IsSkipped && !life.IsCancellationRequested)
        {
            // A skip cancels the wait.
        }
    }
}

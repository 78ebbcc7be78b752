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

    /// <summary>Ends the way here where the scene is gone: to be asked after waiting for something else.</summary>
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
            // That is what skipping means.
        }
    }
}

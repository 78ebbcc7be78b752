using Tolvane.Core;
using Tolvane.Sequences.Actions;

namespace Tolvane.Sequences.Kit;

/// <summary>Shows something on the tutorial screen while its step lasts.</summary>
public abstract class FtueChunk : ActionChunk
{
    /// <summary>Seconds until it shows.</summary>
    public float Delay { get; init; }

    /// <summary>The present screen of the sequence.</summary>
    protected static FtueScreen Screen =>
        DependencyProvider.TryGetInstance<ActionSequenceManager>()?.CurrentlyActiveScreen as FtueScreen
        ?? throw new InvalidOperationException("The sequence has opened no tutorial screen.");

    protected sealed override async Task ActionChunkInitiatorAsync()
    {
        ActionChunkLogic();
        if (Delay > 0)
            await Engine.Timing.Delay.Seconds(Delay, Termination);
        Show(Screen);
    }

    protected sealed override void PostActionLogicCompleted() => Leave();

    protected sealed override void OnActionChunkTerminated() => Leave();

    protected abstract void Show(FtueScreen screen);

    protected abstract void Hide(FtueScreen screen);

    /// <summary>A killed sequence may have taken its screen with it.</summary>
    private void Leave()
    {
        if (DependencyProvider.TryGetInstance<ActionSequenceManager>()?.CurrentlyActiveScreen is FtueScreen screen)
            Hide(screen);
    }
}

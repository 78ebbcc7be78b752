using Tolvane.Common;

namespace Tolvane.Sequences.Actions;

/// <summary>
/// Something that goes on beside a step, such as a text that is shown meanwhile. What has finished its work when the step
/// ends is put away; what still works is terminated.
/// </summary>
public abstract class ActionChunk
{
    private CancellationTokenSource _cancellationTokenSource = new();
    private Task? _work;

    /// <summary>Cancelled when the chunk is terminated.</summary>
    protected CancellationToken Termination => _cancellationTokenSource.Token;

    internal ActionChunk Clone() => (ActionChunk)MemberwiseClone();

    internal void RunActionChunk()
    {
        _work = Run();
        _work.FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    internal void OnActionLogicCompleted()
    {
        if (_work is { IsCompletedSuccessfully: true })
            PostActionLogicCompleted();
        else if (!Termination.IsCancellationRequested)
            TerminateActionChunk();
    }

    protected internal virtual void StartActionChunk(GameAction parentAction)
    {
        _cancellationTokenSource = new CancellationTokenSource();
        _work = null;
    }

    protected virtual Task ActionChunkInitiatorAsync()
    {
        ActionChunkLogic();
        return Task.CompletedTask;
    }

    protected virtual void ActionChunkLogic()
    {
    }

    /// <summary>The step has ended after the chunk's own work was done.</summary>
    protected virtual void PostActionLogicCompleted()
    {
    }

    protected internal virtual void TerminateActionChunk()
    {
        _cancellationTokenSource.Cancel();
        OnActionChunkTerminated();
    }

    protected virtual void OnActionChunkTerminated()
    {
    }

    /// <summary>Turns a failure before the first wait into one of the task.</summary>
    private async Task Run() => await ActionChunkInitiatorAsync();
}

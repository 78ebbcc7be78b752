namespace Engine.Content;

public enum ContentStatus
{
    None,
    Succeeded,
    Failed,
}

/// <summary>A load that runs over frames.</summary>
public sealed class ContentOperation<T>
{
    private readonly TaskCompletionSource<T> _done = new(TaskCreationOptions.RunContinuationsAsynchronously);

    internal ContentOperation()
    {
        // A failure is told to the content system's listeners; nobody has to await it as well.
        _ = _done.Task.ContinueWith(static task => task.Exception, TaskContinuationOptions.OnlyOnFaulted);
    }

    public bool IsDone => Status != ContentStatus.None;

    /// <summary>0 to 1.</summary>
    public float Progress { get; internal set; }

    public ContentStatus Status { get; private set; }

    public T? Result { get; private set; }

    public Exception? Error { get; private set; }

    /// <summary>Fails with <see cref="Error"/> when the load does.</summary>
    public Task<T> AsTask() => _done.Task;

    internal void Succeed(T result)
    {
        Result = result;
        Progress = 1;
        Status = ContentStatus.Succeeded;
        _done.TrySetResult(result);
    }

    internal void Fail(Exception error)
    {
        Error = error;
        Status = ContentStatus.Failed;
        _done.TrySetException(error);
    }
}

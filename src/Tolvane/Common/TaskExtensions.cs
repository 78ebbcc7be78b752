using Engine.Timing;
namespace Tolvane.Common;

/// <summary>Work that nobody awaits, and waits that poll a condition.</summary>
public static class TaskExtensions
{
    /// <summary>Starts work without awaiting it. Its failure goes to the handler, on the context of the caller.</summary>
    public static async void FireAndForgetSafeAsync(this Task work, IErrorHandler handler)
    {
        try
        {
            await work;
        }
        catch (Exception exception)
        {
            handler.HandleError(exception);
        }
    }

    /// <summary>As <see cref="FireAndForgetSafeAsync(Task, IErrorHandler)"/>, but a cancelled task is only worth a log line.</summary>
    public static async void FireAndForgetSafeAsyncSuppressTaskCancellation(this Task work, IErrorHandler handler)
    {
        try
        {
            await work;
        }
        catch (TaskCanceledException cancelled)
        {
            handler.HandleLog(cancelled.Message);
        }
        catch (Exception exception)
        {
            handler.HandleError(exception);
        }
    }

    /// <inheritdoc cref="FireAndForgetSafeAsync(Task, IErrorHandler)"/>
    public static void FireAndForgetSafeAsync(this ValueTask work, IErrorHandler handler) =>
        work.AsTask().FireAndForgetSafeAsync(handler);

    /// <inheritdoc cref="FireAndForgetSafeAsync(Task, IErrorHandler)"/>
    public static void FireAndForgetSafeAsync<T>(this ValueTask<T> work, IErrorHandler handler) =>
        work.AsTask().FireAndForgetSafeAsync(handler);

    /// <inheritdoc cref="FireAndForgetSafeAsyncSuppressTaskCancellation(Task, IErrorHandler)"/>
    public static void FireAndForgetSafeAsyncSuppressTaskCancellation(this ValueTask work, IErrorHandler handler) =>
        work.AsTask().FireAndForgetSafeAsyncSuppressTaskCancellation(handler);

    /// <inheritdoc cref="FireAndForgetSafeAsyncSuppressTaskCancellation(Task, IErrorHandler)"/>
    public static void FireAndForgetSafeAsyncSuppressTaskCancellation<T>(this ValueTask<T> work, IErrorHandler handler) =>
        work.AsTask().FireAndForgetSafeAsyncSuppressTaskCancellation(handler);

    /// <inheritdoc cref="WaitUntil"/>
    public static Task WaitWhile(Func<bool> condition, int frequency = 25, int timeout = -1) =>
        WaitUntil(() => !condition(), frequency, timeout);

    /// <summary>Polls a condition on the pool. A condition that throws ends the wait like one that holds.</summary>
    /// <param name="condition">Reads only what is safe to read from another thread.</param>
    /// <param name="frequency">Milliseconds between two looks.</param>
    /// <param name="timeout">Milliseconds after which the wait fails, -1 for never. The polling itself goes on.</param>
    /// <exception cref="TimeoutException">The time-out was over first.</exception>
    public static async Task WaitUntil(Func<bool> condition, int frequency = 25, int timeout = -1)
    {
        var poll = Poll(condition, frequency);
        if (await Task.WhenAny(poll, Task.Delay(timeout)) != poll)
            throw new TimeoutException();
    }

    private static async Task Poll(Func<bool> condition, int frequency)
    {
        while (!await Workers.Run(condition).ConfigureAwait(false))
            await Task.Delay(frequency).ConfigureAwait(false);
    }
}

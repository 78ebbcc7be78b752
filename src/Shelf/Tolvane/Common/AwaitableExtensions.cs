using Engine.Content;
using Engine.Timing;

namespace Tolvane.Common;

/// <summary>The stage's own running work, its loads and routines, as tasks.</summary>
public static class AwaitableExtensions
{
    /// <inheritdoc cref="TaskExtensions.FireAndForgetSafeAsync(Task, IErrorHandler)"/>
    public static void FireAndForgetSafeAsync<T>(this ContentOperation<T> work, IErrorHandler handler) =>
        work.AsTask().FireAndForgetSafeAsync(handler);

    /// <inheritdoc cref="TaskExtensions.FireAndForgetSafeAsyncSuppressTaskCancellation(Task, IErrorHandler)"/>
    public static void FireAndForgetSafeAsyncSuppressTaskCancellation<T>(this ContentOperation<T> work, IErrorHandler handler) =>
        work.AsTask().FireAndForgetSafeAsyncSuppressTaskCancellation(handler);

    /// <summary>Ends with the routine, also where it was stopped; what it throws is reported by the stage.</summary>
    public static async Task AsTask(this Routine routine)
    {
        while (routine.IsRunning)
            await Delay.Frame();
    }
}

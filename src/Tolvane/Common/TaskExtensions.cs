namespace Tolvane.Common;

/// <summary>Starts work that nobody awaits. Its failure goes to the handler, on the context of the caller.</summary>
public static class TaskExtensions
{
    public static async void FireAndForgetSafeAsync(this Task work, IErrorHandler? handler = null)
    {
        try
        {
            await work;
        }
        catch (Exception exception)
        {
            handler?.HandleError(exception);
        }
    }

    /// <summary>As <see cref="FireAndForgetSafeAsync"/>, but a cancelled task is only worth a log line.</summary>
    public static async void FireAndForgetSafeAsyncSuppressTaskCancellation(this Task work, IErrorHandler? handler = null)
    {
        try
        {
            await work;
        }
        catch (TaskCanceledException cancelled)
        {
            handler?.HandleLog(cancelled.Message);
        }
        catch (Exception exception)
        {
            handler?.HandleError(exception);
        }
    }
}

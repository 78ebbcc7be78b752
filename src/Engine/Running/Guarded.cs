namespace Engine.Running;

/// <summary>Runs other people's code: a failure in it is reported and stops nobody else.</summary>
internal static class Guarded
{
    public static void Run(Action action, object? source)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Report(exception, source);
        }
    }

    public static void Report(Exception exception, object? source)
    {
        if (exception is not OperationCanceledException)
            (Part<IErrorSink>.Current ?? new ConsoleErrorSink()).Report(exception, source);
    }

    /// <summary>Tells every listener of an event, also after one that fails.</summary>
    public static void RunAll(Action? listeners, object? source)
    {
        foreach (var listener in listeners?.GetInvocationList() ?? [])
            Run((Action)listener, source);
    }
}

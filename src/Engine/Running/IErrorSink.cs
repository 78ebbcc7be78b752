namespace Engine.Running;

/// <summary>Where failures go that must stop nobody else. The common library plugs its logger in here.</summary>
public interface IErrorSink
{
    /// <param name="exception">What failed.</param>
    /// <param name="source">The component, node or service that failed, when known.</param>
    void Report(Exception exception, object? source);

    /// <summary>A plain line for the log.</summary>
    void Log(string message);
}

/// <summary>Writes to the standard error stream until the program gives a better place.</summary>
public sealed class ConsoleErrorSink : IErrorSink
{
    public void Report(Exception exception, object? source) => Console.Error.WriteLine($"{source}: {exception}");

    public void Log(string message) => Console.Error.WriteLine(message);
}

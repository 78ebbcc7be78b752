/*
 * Collects reported exceptions in their order of arrival and drops plain log messages.
 */
using Engine.Hosting;

namespace Tolvane.Tests;

internal sealed class RecordedErrors : IErrorSink
{
    public List<Exception> All { get; } = [];

    public void Report(Exception exception, object? source) => All.Add(exception);

    public void Log(string message)
    {
    }
}

/*
 * Keeps logged lines and reported exceptions in one queue, in order of arrival. All and Exceptions
 * first block until Dudodu has delivered, so a test does not read too early.
 */
using System.Collections.Concurrent;
using Tolvane.Common;

namespace Tolvane.Tests;

/// <summary>A crash reporter that only remembers.</summary>
internal sealed class RecordedReports : ICrashReporter
{
    private readonly ConcurrentQueue<object> _items = new();

    public bool IsReady { get; set; } = true;

    /// <summary>Lines as texts, exceptions by their message.</summary>
    public string[] All()
    {
        Dudodu.WhenDelivered().GetAwaiter().GetResult();
        // Only Log and Report fill the queue, so what is not a string is an exception.
        return [.. _items.Select(item => item as string ?? ((Exception)item).Message)];
    }

    public string[] Exceptions()
    {
        Dudodu.WhenDelivered().GetAwaiter().GetResult();
        return [.. _items.OfType<Exception>().Select(exception => exception.Message)];
    }

    public void Log(string line) => _items.Enqueue(line);

    public void Report(Exception exception) => _items.Enqueue(exception);
}

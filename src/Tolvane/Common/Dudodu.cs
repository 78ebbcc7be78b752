using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine.Timing;
using SkiaSharp;

namespace Tolvane.Common;

/// <summary>
/// The logger. A line becomes a breadcrumb of the next crash report, an exception a non-fatal report.
/// Any thread may call it; it returns at once and never throws. What is logged before the crash reporter
/// is ready waits in two queues that outlive a restart of the game.
/// </summary>
public sealed class Dudodu : IErrorHandler
{
    private static readonly ConcurrentQueue<string> PreLaunchStringQueue = new();
    private static readonly ConcurrentQueue<Exception> PreLaunchQueue = new();
    private static readonly Lock DeliveryLock = new();
    private static Task _lastDelivery = Task.CompletedTask;

    private Dudodu()
    {
    }

    public static Dudodu Instance { get; } = new();

    /// <summary>Set once by whoever brings the crash reporting up.</summary>
    public static ICrashReporter? CrashReporter { get; set; }

    public static void Log(string msg) => Forward(msg, PreLaunchStringQueue, static (service, line) => service.Log(line));

    /// <summary>The colour is written as mark-up around the line.</summary>
    public static void Log(string msg, SKColorF colour) => Log(Coloured(msg, colour));

    public static void LogWarning(string message)
    {
        WriteToConsole(message);
        Log(message);
    }

    public static void LogException(Exception exception) =>
        Forward(exception, PreLaunchQueue, static (service, report) => service.Report(report));

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogException(string msg) => LogException(WithStackOfCaller(msg));

    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogError(string message) => LogException(WithStackOfCaller(message));

    /// <summary>For the eyes of a developer only: a shipped program says nothing.</summary>
    [Conditional("DEVELOPER_LOG")]
    public static void DebugLog(string msg) => Log(msg);

    /// <inheritdoc cref="DebugLog(string)"/>
    [Conditional("DEVELOPER_LOG")]
    public static void DebugLogWarning(string message) => LogWarning(message);

    /// <inheritdoc cref="DebugLog(string)"/>
    [Conditional("DEVELOPER_LOG")]
    public static void DebugLogError(string msg) => LogError(msg);

    /// <summary>Hands over what was logged before the crash reporter was ready: lines first, each kind oldest first.</summary>
    public static void ProcessQueue()
    {
        for (var left = PreLaunchStringQueue.Count; left > 0 && PreLaunchStringQueue.TryDequeue(out var line); left--)
            Log(line);
        for (var left = PreLaunchQueue.Count; left > 0 && PreLaunchQueue.TryDequeue(out var exception); left--)
            LogException(exception);
    }

    /// <summary>Drops what still waits for a crash reporter.</summary>
    internal static void Forget()
    {
        PreLaunchStringQueue.Clear();
        PreLaunchQueue.Clear();
    }

    /// <summary>Ends when everything handed to the crash reporter so far has been delivered.</summary>
    public static Task WhenDelivered()
    {
        lock (DeliveryLock)
            return _lastDelivery;
    }

    public void HandleError(Exception exception) => LogException(exception);

    public void HandleLog(string text) => Log(text);

    private static void Forward<T>(T item, ConcurrentQueue<T> queue, Action<ICrashReporter, T> deliver)
    {
        try
        {
            if (CrashReporter is { IsReady: true } service)
                Deliver(() => deliver(service, item));
            else
                queue.Enqueue(item);
        }
        catch (Exception)
        {
            // The logger has nowhere to report its own failures.
        }
    }

    /// <summary>Deliveries run on the pool one after the other, so that breadcrumbs keep their order.</summary>
    private static void Deliver(Action delivery)
    {
        lock (DeliveryLock)
        {
            var former = _lastDelivery;
            _lastDelivery = Workers.Run(() => DeliverAfter(former, delivery));
        }
    }

    private static async Task DeliverAfter(Task former, Action delivery)
    {
        await former.ConfigureAwait(false);
        Guarded(delivery);
    }

    private static void Guarded(Action delivery)
    {
        try
        {
            delivery();
        }
        catch (Exception failure)
        {
            WriteToConsole($"Crash reporter failed: {failure.Message}");
        }
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static Exception WithStackOfCaller(string message) =>
        ExceptionUtilities.SetStackTrace(new Exception(message), new StackTrace(2, fNeedFileInfo: true).ToString());

    private static string Coloured(string msg, SKColorF colour)
    {
        var bytes = (SKColor)colour;
        return $"<color=#{bytes.Red:X2}{bytes.Green:X2}{bytes.Blue:X2}>{msg}</color>";
    }

    private static void WriteToConsole(string message)
    {
        try
        {
            Console.Error.WriteLine(message);
        }
        catch (IOException)
        {
            // A closed console must not stop the caller.
        }
    }
}

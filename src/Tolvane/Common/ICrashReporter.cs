namespace Tolvane.Common;

/// <summary>The service that receives breadcrumbs and non-fatal reports. Called on pool threads, one call at a time.</summary>
public interface ICrashReporter
{
    /// <summary>Read on every call of the logger, from any thread. Until it answers true, the logger keeps everything.</summary>
    bool IsReady { get; }

    void Log(string line);

    void Report(Exception exception);
}

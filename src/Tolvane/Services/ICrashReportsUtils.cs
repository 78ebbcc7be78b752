namespace Tolvane.Services;

public interface ICrashReportsUtils
{
    /// <summary>Whether the run before this one ended with a failure that nobody caught.</summary>
    bool DidCrashInPreviousExecution { get; }
}

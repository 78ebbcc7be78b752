namespace Tolvane.Services;

internal interface ICrashReportsUtils
{
    /// <summary>Whether the run before this one ended with a failure that nobody caught.</summary>
    bool DidCrashInPreviousExecution { get; }
}

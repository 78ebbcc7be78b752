namespace Tolvane.Services.Local;

/// <summary>Answers from the mark that a crashing game leaves beside its log.</summary>
internal sealed class LocalCrashReportsUtils : ICrashReportsUtils
{
    public bool DidCrashInPreviousExecution => CrashLog.DidCrashInPreviousExecution;
}

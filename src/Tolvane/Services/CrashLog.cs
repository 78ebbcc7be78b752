using Engine.Hosting;
using Tolvane.Common;

namespace Tolvane.Services;

/// <summary>
/// The crash reporter of a game that sends nothing: breadcrumbs and reports go to files beside the saves.
/// </summary>
public sealed class CrashLog : ICrashReporter
{
    private const string CrashMark = "crashed";

    private readonly string _folder;
    private readonly RollingLog _log;

    private CrashLog(string folder) => (_folder, _log) = (folder, new RollingLog(folder, "numora"));

    public bool IsReady => true;

    /// <summary>Whether the run before this one ended with a failure that nobody caught.</summary>
    public static bool DidCrashInPreviousExecution { get; private set; }

    /// <summary>Takes up the logger's lines and, whatever happens, what ends the process.</summary>
    /// <param name="folder">Holds logs only.</param>
    public static void Begin(string folder)
    {
        Directory.CreateDirectory(folder);
        var mark = Path.Combine(folder, CrashMark);
        DidCrashInPreviousExecution = File.Exists(mark);
        File.Delete(mark);

        var log = new CrashLog(folder);
        AppDomain.CurrentDomain.UnhandledException += (_, end) => log.TellEnd(end.ExceptionObject);
        TaskScheduler.UnobservedTaskException += (_, lost) => Dudodu.LogException(lost.Exception);
        Dudodu.CrashReporter = log;
        Dudodu.ProcessQueue();
    }

    public void Log(string line) => _log.Write(line);

    public void Report(Exception exception) => _log.Write(exception.ToString());

    private void TellEnd(object cause)
    {
        _log.Write($"The game ends: {cause}");
        SafeFile.WriteAllText(Path.Combine(_folder, CrashMark), "");
    }
}

using System.Globalization;
using Engine.Hosting;
using Tolvane.Common;

namespace Tolvane.Services;

/// <summary>
/// The crash reporter of a game that sends nothing: breadcrumbs and reports go to files beside the saves. When one is
/// full the next begins, and the oldest goes.
/// </summary>
public sealed class CrashLog : ICrashReporter
{
    private const string FileName = "numora.log";
    private const string FormerFileName = "numora.1.log";
    private const string CrashMark = "crashed";
    private const long FullAt = 1 << 20;

    private readonly Lock _access = new();
    private readonly string _folder;

    private CrashLog(string folder) => _folder = folder;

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

    public void Log(string line) => Write(line);

    public void Report(Exception exception) => Write(exception.ToString());

    private void TellEnd(object cause)
    {
        Write($"The game ends: {cause}");
        SafeFile.WriteAllText(Path.Combine(_folder, CrashMark), "");
    }

    private void Write(string text)
    {
        var time = TimeProvider.System.GetLocalNow().ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture);
        var path = Path.Combine(_folder, FileName);
        lock (_access)
        {
            if (new FileInfo(path) is { Exists: true, Length: > FullAt })
                File.Move(path, Path.Combine(_folder, FormerFileName), overwrite: true);
            File.AppendAllText(path, $"{time} {text}{Environment.NewLine}");
        }
    }
}

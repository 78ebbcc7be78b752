using Tolvane.Common;

namespace Playtest;

/// <summary>What the game tells its logger: lines for the traces, failures for the script.</summary>
internal sealed class GameLog : ICrashReporter
{
    private readonly Lock _access = new();
    private readonly List<string> _lines = [];
    private readonly List<Exception> _failures = [];

    public bool IsReady => true;

    /// <summary>Both, in order.</summary>
    public string Text
    {
        get
        {
            lock (_access)
                return string.Join('\n', _lines);
        }
    }

    /// <summary>Hears the game from now on. What was said before, to nobody, is forgotten.</summary>
    public static GameLog Listen()
    {
        Dudodu.CrashReporter = new GameLog();
        Dudodu.ProcessQueue();
        var log = new GameLog();
        Dudodu.CrashReporter = log;
        return log;
    }

    public void Log(string line)
    {
        lock (_access)
            _lines.Add(line);
    }

    public void Report(Exception exception)
    {
        lock (_access)
        {
            _lines.Add(exception.ToString());
            _failures.Add(exception);
        }
    }

    /// <summary>The failures since the last call, equal ones once.</summary>
    public List<string> TakeFailures()
    {
        lock (_access)
        {
            var failures = _failures.Select(failure => $"{failure.GetType().Name}: {failure.Message}").Distinct().ToList();
            _failures.Clear();
            return failures;
        }
    }
}

using Engine.Running;

namespace Engine.Hosting.Headless;

/// <summary>Keeps what nobody caught, for a test to look at.</summary>
public sealed class RecordedErrors : IErrorSink
{
    private readonly List<(Exception Exception, object? Source)> _reports = [];
    private readonly List<string> _lines = [];

    public IReadOnlyList<(Exception Exception, object? Source)> Reports
    {
        get
        {
            lock (_reports)
                return _reports.ToArray();
        }
    }

    public IReadOnlyList<string> Lines
    {
        get
        {
            lock (_reports)
                return _lines.ToArray();
        }
    }

    public void Report(Exception exception, object? source)
    {
        lock (_reports)
            _reports.Add((exception, source));
    }

    public void Log(string message)
    {
        lock (_reports)
            _lines.Add(message);
    }

    /// <summary>The test has seen them and expected them.</summary>
    public void Clear()
    {
        lock (_reports)
            _reports.Clear();
    }

    /// <summary>Throws with what was reported, if anything was; the same failure in many frames counts once.</summary>
    public void ThrowIfAny()
    {
        var reports = Reports.DistinctBy(report => (report.Exception.Message, report.Source)).ToList();
        if (reports.Count > 0)
            throw new InvalidOperationException(
                string.Join('\n', reports.Select(report => $"{report.Source}: {report.Exception.Message}")), reports[0].Exception);
    }
}

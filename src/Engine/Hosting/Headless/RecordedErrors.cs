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

    /// <summary>Throws with everything that was reported, if anything was.</summary>
    public void ThrowIfAny()
    {
        var reports = Reports;
        if (reports.Count > 0)
            throw new AggregateException(reports.Select(report => new InvalidOperationException($"{report.Source}: {report.Exception}", report.Exception)));
    }
}

namespace Tolvane.Metrics;

/// <summary>The library's own metrics. A game adds numbers from 100 on.</summary>
public enum PeriodMetricType
{
    /// <summary>A 1 for each start.</summary>
    SessionCount = 0,

    /// <summary>Seconds that a start had lasted at each save.</summary>
    SessionLength = 1,
}

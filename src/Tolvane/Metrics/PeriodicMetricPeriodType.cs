namespace Tolvane.Metrics;

public enum PeriodicMetricPeriodType
{
    /// <summary>One start of the program.</summary>
    Session = 0,

    /// <summary>One day since the installation.</summary>
    Day = 1,
}

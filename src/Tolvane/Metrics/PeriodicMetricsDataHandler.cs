/*
 * Stores metric values in periodicData.dat, grouped by period type, then metric, then day or start
 * number. Initialize sets the two numbers for this start, and AddData files each value under
 * whichever of them fits the period. PreSave adds the running session length before the base class
 * goes on with the save.
 */
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Players;
using Tolvane.Timing;

namespace Tolvane.Metrics;

/// <summary>
/// Recent values of metrics, by day and by start. A start that runs past midnight keeps its day number.
/// </summary>
public sealed class PeriodicMetricsDataHandler() : FileHandler<PeriodicMetricDataObject>("periodicData.dat")
{
    public long SessionNum
    {
        get => DataModifier.SessionNum;
        set => Change(data => data.SessionNum = value);
    }

    public long DayNum
    {
        get => DataModifier.DayNum;
        set => Change(data => data.DayNum = value);
    }

    /// <summary>Begins the metrics of this start; to be called once, after loading.</summary>
    public void Initialize()
    {
        // Both numbers must be set before AddData, which reads them for its key; otherwise the
        // count would land on the day of an earlier start.
        SessionNum++;
        var day = DependencyProvider.Get<UserDataHandler>().GetDaysSinceInstall();
        if (day != DayNum)
            DayNum = day;
        AddData(PeriodicMetricPeriodType.Day, PeriodMetricType.SessionCount, 1);
    }

    public void AddData(PeriodicMetricPeriodType periodType, PeriodMetricType metricType, long value)
    {
        var key = GetMetricKey(periodType);
        var periods = DataModifier.PeriodicMetricDataObjects;
        if (!periods.TryGetValue(periodType, out var metrics))
            periods[periodType] = metrics = [];
        if (!metrics.TryGetValue(metricType, out var metric))
            metrics[metricType] = metric = new PeriodicMetricObject();
        Change(_ => metric.AddData(key, value));
    }

    /// <summary>
    /// Null until a first value was added for this pair of period and metric.
    /// </summary>
    public PeriodicMetricObject? GetData(PeriodicMetricPeriodType periodType, PeriodMetricType metricType) =>
        DataModifier.PeriodicMetricDataObjects.GetValueOrDefault(periodType)?.GetValueOrDefault(metricType);

    public long GetMetricKey(PeriodicMetricPeriodType periodType) => periodType switch
    {
        PeriodicMetricPeriodType.Session => SessionNum,
        PeriodicMetricPeriodType.Day => DayNum,
        _ => throw new ArgumentException("Metric period type not supported."),
    };

    /// <summary>Each save notes how long the start has lasted so far.</summary>
    public override void PreSave()
    {
        var start = DependencyProvider.TryGetInstance<TimeManager>()?.GetSessionStartTime() ?? 0;
        if (start > 0)
        {
            // Measured from the start of the session, not from the last save: saves after 60 and
            // 150 seconds add 60 and 150, so the values of one start must not be summed.
            var elapsed = SavedTime.Between(start, CommonUtil.GetCurrentTimestamp());
            AddData(PeriodicMetricPeriodType.Day, PeriodMetricType.SessionLength, elapsed);
            AddData(PeriodicMetricPeriodType.Session, PeriodMetricType.SessionLength, elapsed);
        }

        base.PreSave();
    }
}

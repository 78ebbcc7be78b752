using System.Runtime.Serialization;
using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Metrics;

public sealed class PeriodicMetricDataObject : DataObject
{
    /// <summary>Number of the present start, from 1.</summary>
    [JsonProperty("sn")]
    public long SessionNum { get; set; }

    /// <summary>Local calendar days from the installation to the present start.</summary>
    [JsonProperty("dn")]
    public long DayNum { get; set; }

    [JsonProperty("data")]
    public Dictionary<PeriodicMetricPeriodType, Dictionary<PeriodMetricType, PeriodicMetricObject>> PeriodicMetricDataObjects { get; set; } = [];

    /// <summary>Nobody looks back over years, and the file is read at each start.</summary>
    [OnDeserialized]
    private void ForgetEarlierYears(StreamingContext context)
    {
        foreach (var (period, metrics) in PeriodicMetricDataObjects)
            foreach (var metric in metrics.Values)
                metric.Forget(period == PeriodicMetricPeriodType.Session ? SessionNum : DayNum);
    }
}

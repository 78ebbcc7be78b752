using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Tolvane.Metrics;

/// <summary>The latest values of one metric, by day or start number.</summary>
public sealed class PeriodicMetricObject
{
    /// <summary>Values of a day or start, and days or starts for which there are some.</summary>
    public const int MAX_CAPACITY = 30;

    [JsonProperty("tv")]
    private readonly SortedDictionary<long, List<long>> _trackedValues = [];

    public void AddData(long key, long value)
    {
        if (!_trackedValues.TryGetValue(key, out var values))
            _trackedValues[key] = values = [];
        values.Add(value);
        if (values.Count > MAX_CAPACITY)
            values.RemoveAt(0);
    }

    /// <summary>The live map, ascending; changes are the caller's to save.</summary>
    public SortedDictionary<long, List<long>> GetData() => _trackedValues;

    /// <summary>Keeps the latest. What lies ahead is of a clock that was wrong.</summary>
    /// <param name="present">Day or start number.</param>
    public void Forget(long present)
    {
        var latest = _trackedValues.Keys.Where(key => key <= present).TakeLast(MAX_CAPACITY);
        foreach (var other in _trackedValues.Keys.Except(latest).ToList())
            _trackedValues.Remove(other);
    }

    /// <summary>Damaged values can be added up all the same.</summary>
    [OnDeserialized]
    private void HoldWithinLimits(StreamingContext context)
    {
        foreach (var values in _trackedValues.Values)
            for (var index = 0; index < values.Count; index++)
                values[index] = Math.Clamp(values[index], 0, int.MaxValue);
    }
}

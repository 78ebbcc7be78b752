using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Tolvane.Metrics;

/// <summary>The latest values of one metric, by day or start number.</summary>
public sealed class PeriodicMetricObject
{
    /// <summary>Values of a day or start, and days or starts over which they are kept. Nobody looks back so far.</summary>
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

    /// <summary>Damaged values can be added up all the same.</summary>
    [OnDeserialized]
    private void HoldWithinLimits(StreamingContext context)
    {
        foreach (var past in _trackedValues.Keys.SkipLast(MAX_CAPACITY).ToList())
            _trackedValues.Remove(past);
        foreach (var values in _trackedValues.Values)
            for (var index = 0; index < values.Count; index++)
                values[index] = Math.Clamp(values[index], 0, int.MaxValue);
    }
}

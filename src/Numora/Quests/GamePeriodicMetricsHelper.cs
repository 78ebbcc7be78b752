/*
 * Keeps one sum for each day and metric in the periodic metrics store, with the days since install
 * as key. AccumulateMetric first sees to a session entry for today, then lets Add raise the sum
 * inside store.Change; ValuesOf creates a missing series for both.
 */
using Tolvane.Core;
using Tolvane.Metrics;
using Tolvane.Players;

namespace Numora.Quests;

/// <summary>Sums up what the player did on each day. A day with a sum also counts as a day of playing.</summary>
internal static class GamePeriodicMetricsHelper
{
    private const PeriodicMetricPeriodType Day = PeriodicMetricPeriodType.Day;

    public static void AccumulateMetric(GamePeriodMetricType metricType, int value)
    {
        // Nothing done leaves no trace, not even a day of playing.
        if (value <= 0)
            return;

        var store = DependencyProvider.Get<PeriodicMetricsDataHandler>();
        var day = DependencyProvider.Get<UserDataHandler>().GetDaysSinceInstall();
        // TryAdd leaves a session count that is already there as it is.
        ValuesOf(store, PeriodMetricType.SessionCount).TryAdd(day, [1]);
        store.Change(_ => Add(ValuesOf(store, (PeriodMetricType)metricType), day, value));
    }

    private static void Add(SortedDictionary<long, List<long>> values, long day, int value)
    {
        // A last value of 3 and a new 2 give 5; a missing day or an empty list starts with the
        // value itself.
        if (values.TryGetValue(day, out var today) && today.Count > 0)
            today[^1] += value;
        else
            values[day] = [value];
    }

    private static SortedDictionary<long, List<long>> ValuesOf(PeriodicMetricsDataHandler store, PeriodMetricType metricType)
    {
        if (store.GetData(Day, metricType) == null)
            store.AddData(Day, metricType, 0);
        return store.GetData(Day, metricType)!.GetData();
    }
}

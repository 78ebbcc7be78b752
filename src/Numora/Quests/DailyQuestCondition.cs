/*
 * Works out the target of a quest from what the player did on the last days. The daily average is
 * multiplied, rounded and held between two limits, which come from the remote config if it has an
 * entry for the metric, and otherwise from the properties here.
 */
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Core.Conditionals;
using Tolvane.Metrics;
using Tolvane.Players;

namespace Numora.Quests;

/// <summary>Asks for about as much as the player does on a usual day.</summary>
internal sealed class DailyQuestCondition : ConditionAsset
{
    public float Multiplier { get; init; } = 1;

    public GamePeriodMetricType MetricType { get; init; }

    /// <summary>Days before today.</summary>
    public int LookbackDays { get; init; } = 3;

    public int MinTarget { get; init; } = 1;

    public int MaxTarget { get; init; } = 5;

    /// <param name="possibleValues">What all such methods get; not needed here.</param>
    public int CalculateRubberBandedTarget(List<int> possibleValues)
    {
        var (multiplier, least, most) = FindLimits();
        var average = FindAverage(DependencyProvider.Get<PeriodicMetricsDataHandler>());
        // With the defaults an average of 7 gives 5, and 2.5 is rounded to the even 2. No average
        // gives the least target, which also wins if the limits cross.
        return average <= 0 ? least : Math.Max(least, Math.Min(most, (int)MathF.Round(multiplier * average, MidpointRounding.ToEven)));
    }

    private (float Multiplier, int Least, int Most) FindLimits() =>
        DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<DailyQuestRuntimes>().FindOverride(MetricType) is { } found
            ? (found.Multiplier, found.MinTarget, found.MaxTarget)
            : (Multiplier, MinTarget, MaxTarget);

    /// <summary>Of the days on which the player was here; 0 without any.</summary>
    private float FindAverage(PeriodicMetricsDataHandler store)
    {
        var today = DependencyProvider.Get<UserDataHandler>().GetDaysSinceInstall();
        var played = Values(store, PeriodMetricType.SessionCount);
        // The cast goes by number, so a metric needs the same number in both enums.
        var done = Values(store, (PeriodMetricType)MetricType);
        // Days before the install are dropped: on day 2, looking back 3 days leaves 1 and 0. A
        // negative lookback gives no days.
        var days = Enumerable.Range(1, Math.Max(0, LookbackDays)).Select(back => (long)today - back).Where(day => day >= 0).ToList();
        var active = days.Count(played.ContainsKey);
        // Divides by the days with a session entry, not by the whole window: 4 and 6 on two such
        // days out of three give 5.
        return active == 0 ? 0 : (float)days.Sum(day => done.GetValueOrDefault(day)?.Sum() ?? 0) / active;
    }

    private static SortedDictionary<long, List<long>> Values(PeriodicMetricsDataHandler store, PeriodMetricType metric) =>
        store.GetData(PeriodicMetricPeriodType.Day, metric)?.GetData() ?? [];
}

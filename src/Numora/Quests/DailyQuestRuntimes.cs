/*
 * Holds limits from the remote config that replace those of DailyQuestCondition. FindOverride
 * turns the metric's name into snake case and looks for the entry that carries it.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Numora.Constants;
using Tolvane.Common;
using Tolvane.Config.Remote;

namespace Numora.Quests;

/// <summary>Other limits for what daily quests ask for, by metric.</summary>
internal sealed partial class DailyQuestRuntimes : BaseRuntime, IKeyedRuntime
{
    public static string Key => GameConstants.DAILY_QUEST_RUNTIMES;

    [JsonProperty("quest_overrides")] public List<DailyQuestMetricOverride>? QuestOverrides { get; set; }

    /// <summary>
    /// Null without a list or a match, and the caller then keeps its own limits. The first match
    /// wins, in upper or lower case.
    /// </summary>
    public DailyQuestMetricOverride? FindOverride(GamePeriodMetricType metricType) =>
        QuestOverrides?.Find(entry => string.Equals(entry.MetricType, ToSnakeCase($"{metricType}"), StringComparison.OrdinalIgnoreCase));

    private static string ToSnakeCase(string text) => WordStart().Replace(text, "_$1").ToLowerInvariant();

    /// <summary>
    /// Finds a capital after a small letter or a digit, so "EquationsSolved" becomes
    /// "equations_solved" with no underscore in front.
    /// </summary>
    [GeneratedRegex("(?<=[a-z0-9])([A-Z])")]
    private static partial Regex WordStart();
}

/// <summary>Takes the place of all three limits.</summary>
internal sealed class DailyQuestMetricOverride
{
    /// <summary>As in "equations_solved".</summary>
    [JsonProperty("metric_type")] public string MetricType { get; set; } = "";

    /// <summary>
    /// An entry that leaves a value out gets the default written here, not the one from the
    /// condition.
    /// </summary>
    [JsonProperty("multiplier"), JsonConverter(typeof(Within), 0, 10)] public float Multiplier { get; set; } = 1;

    [JsonProperty("min_target"), JsonConverter(typeof(Within), 1, 10000)] public int MinTarget { get; set; } = 1;

    [JsonProperty("max_target"), JsonConverter(typeof(Within), 1, 10000)] public int MaxTarget { get; set; } = 5;
}

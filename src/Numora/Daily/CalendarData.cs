using Newtonsoft.Json;

namespace Numora.Daily;

/// <summary>What the player reached in one month of daily challenges. Save files use the names.</summary>
internal sealed class CalendarData
{
    public const int DaysForTrophy = 28;

    /// <summary>From 1.</summary>
    public int MonthIndex { get; set; }

    public int TotalChallengesCompleted { get; set; }

    public int TotalNoMistakeCompletions { get; set; }

    [JsonIgnore]
    public bool HasTrophy => TotalChallengesCompleted >= DaysForTrophy;
}

using Newtonsoft.Json;

namespace Tolvane.Leaderboards;

/// <summary>An instant that comes back every week, or every day: then the weekday counts for nothing. Local time.</summary>
/// <param name="DayOfWeek">Sunday is 0.</param>
/// <param name="TimeOfDayInSeconds">After midnight.</param>
public sealed record LeaderboardTime(
    [property: JsonProperty("dayOfWeek")] DayOfWeek DayOfWeek,
    [property: JsonProperty("timeOfDayInSeconds")] long TimeOfDayInSeconds);

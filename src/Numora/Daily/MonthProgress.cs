namespace Numora.Daily;

/// <summary>One month of daily challenges as it stands.</summary>
/// <param name="Month">From 1.</param>
/// <param name="Days">All days of the month, in order.</param>
internal sealed record MonthProgress(int Year, int Month, IReadOnlyList<DailyChallengePlayState> Days)
{
    public int Points => Days.Sum(day => day.Crowns());

    public CalendarData Totals => new()
    {
        MonthIndex = Month,
        TotalChallengesCompleted = Days.Count(day => day > DailyChallengePlayState.Played),
        TotalNoMistakeCompletions = Days.Count(day => day.IsFlawless()),
    };
}

/*
 * Marks the first days of one month as won in the calendar. Month and year are read before the
 * days, since they set the limit: February allows 29 in a leap year, otherwise 28. Zero days
 * change nothing.
 */
using Numora.Daily;
using Tolvane.Core;
using Tolvane.DeveloperTools;

namespace Numora.DeveloperTools;

internal static class DailyCheats
{
    /// <summary>The first days of a month count as won with all crowns.</summary>
    public static void CompleteMonth(string days, string month, string year)
    {
        var (inMonth, inYear) = (Entry.WholeNumber(month, "Month", 1, 12), Entry.WholeNumber(year, "Year", 1, 9999));
        var count = Entry.WholeNumber(days, "Days", 0, DateTime.DaysInMonth(inYear, inMonth));
        var calendar = DependencyProvider.Get<CalendarProgressManager>();
        for (var day = 1; day <= count; day++)
            calendar.AddToDictionary(CalendarProgressManager.GetDateKey(day, inMonth, inYear), DailyChallengePlayState.ThreeCrown);
    }
}

using Tolvane.Common;

namespace Numora.Duels;

/// <summary>A season is a calendar month. Its end is told once, when the player comes back in the next one.</summary>
internal static class SeasonEnd
{
    /// <summary>The moment at which the next season begins, in local time.</summary>
    public static DateTime Next
    {
        get
        {
            var today = CommonUtil.GetCurrentTimeDateTime().Date;
            return today.AddDays(1 - today.Day).AddMonths(1);
        }
    }

    /// <param name="today">Local date.</param>
    /// <param name="lastTold">Local date on which the end of a season was last told.</param>
    /// <param name="find">The season of a year and month, from 1.</param>
    public static bool IsToBeTold(DateTime today, DateTime lastTold, Func<int, int, BattleModeSeasonData?> find)
    {
        var isTold = (lastTold.Year, lastTold.Month) == (today.Year, today.Month);
        var former = today.AddMonths(-1);
        return !isTold && find(former.Year, former.Month) is { IsPlayed: true };
    }
}

using Tolvane.Common;

namespace Tolvane.Leaderboards;

/// <summary>When leaderboards begin and end, by the clock of the device.</summary>
public static class LeaderboardConfigUtils
{
    private const int DaysOfWeek = 7;

    /// <summary>Halves go to the even neighbour.</summary>
    public static int RoundToNearestMultipleOf(float val, int multipleOf)
    {
        var multiple = multipleOf == 0 ? 1 : multipleOf;
        return multiple * (int)Math.Round((double)(val / multiple), MidpointRounding.ToEven);
    }

    /// <summary>0 at the start, 1 at the end.</summary>
    public static float CalculateElapsedTimeFraction(DateTime startTime, DateTime endTime, DateTime val)
    {
        var now = val < startTime ? startTime : val > endTime ? endTime : val;
        return (float)(now - startTime).TotalMilliseconds / (float)(endTime - startTime).TotalMilliseconds;
    }

    /// <summary>Null where none runs.</summary>
    public static BotLeaderboardConfig? GetCurrentLeaderboard(IReadOnlyList<BotLeaderboardConfig> leaderboardConfigs)
    {
        var now = CommonUtil.GetCurrentTimestamp();
        return leaderboardConfigs
            .Select(config => (Config: config, Window: GetPreviousLeaderboardTimestamp(config)))
            .Where(one => IsBetween(now, one.Window.Start, one.Window.End))
            .OrderBy(one => one.Window.Start)
            .FirstOrDefault().Config;
    }

    /// <summary>The one that starts first; null only without any.</summary>
    public static BotLeaderboardConfig? GetNextLeaderboard(IReadOnlyList<BotLeaderboardConfig> leaderboardConfigs) =>
        leaderboardConfigs.MinBy(config => GetNextLeaderboardTimestamps(config).Start);

    /// <summary>Unix seconds of the window that began last; it may be over.</summary>
    public static (long Start, long End) GetPreviousLeaderboardTimestamp(BotLeaderboardConfig config) =>
        WindowFrom(GetPreviousOccurrence(config.StartTime, CommonUtil.GetCurrentTimeDateTime(), config.IsDailyLbEvent), config);

    public static (long Start, long End) GetNextLeaderboardTimestamps(BotLeaderboardConfig config) =>
        WindowFrom(GetNextOccurrence(config.StartTime, CommonUtil.GetCurrentTimeDateTime(), config.IsDailyLbEvent), config);

    /// <summary>The latest before the given time, never that time itself.</summary>
    public static DateTime GetPreviousOccurrence(LeaderboardTime time, DateTime from, bool isDailyLbEvent)
    {
        var back = isDailyLbEvent ? 0 : (from.DayOfWeek - time.DayOfWeek + DaysOfWeek) % DaysOfWeek;
        if (back == 0 && from.TimeOfDay.TotalSeconds <= time.TimeOfDayInSeconds)
            back = isDailyLbEvent ? 1 : DaysOfWeek;
        return from.Date.AddDays(-back).AddSeconds(time.TimeOfDayInSeconds);
    }

    /// <summary>The first after the given time, never that time itself.</summary>
    public static DateTime GetNextOccurrence(LeaderboardTime time, DateTime from, bool isDailyLbEvent)
    {
        var ahead = isDailyLbEvent ? 0 : (time.DayOfWeek - from.DayOfWeek + DaysOfWeek) % DaysOfWeek;
        if (ahead == 0 && from.TimeOfDay.TotalSeconds >= time.TimeOfDayInSeconds)
            ahead = isDailyLbEvent ? 1 : DaysOfWeek;
        return from.Date.AddDays(ahead).AddSeconds(time.TimeOfDayInSeconds);
    }

    public static bool IsBetween(long value, long start, long end) => start <= value && value <= end;

    private static (long Start, long End) WindowFrom(DateTime start, BotLeaderboardConfig config) =>
        (CommonUtil.ConvertToTimestamp(start), CommonUtil.ConvertToTimestamp(GetNextOccurrence(config.EndTime, start, config.IsDailyLbEvent)));
}

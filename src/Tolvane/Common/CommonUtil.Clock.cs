using Engine.Hosting;
using Engine.Timing;

namespace Tolvane.Common;

/// <summary>
/// The game's clock. Timestamps are Unix seconds; a local date-time carries no zone, and differences between
/// local date-times are differences of wall clocks: <see cref="GetSecondsUntil"/> tells how long one has to wait.
/// </summary>
public static partial class CommonUtil
{
    public const string TIME_FORMAT_HH_MM_SS = @"hh\:mm\:ss";
    public const string DATE_FORMAT_YYYY_MM_DD = "yyyy:MM:dd";

    /// <summary>A damaged file may hold any number; dates end sooner.</summary>
    private static readonly long Earliest = new DateTimeOffset(2, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
    private static readonly long Latest = GameClock.Latest.ToUnixTimeSeconds();

    private static GameClock Clock => GameHost.Require().Clock;

    public static DateTime GetCurrentTimeDateTime() => Clock.Now.DateTime;

    public static long GetCurrentTimestamp() => Clock.Now.ToUnixTimeSeconds();

    public static long GetCurrentTimestampInMs() => Clock.Now.ToUnixTimeMilliseconds();

    /// <param name="dateTime">Universal where marked so, otherwise local.</param>
    public static long ConvertToTimestamp(DateTime dateTime)
    {
        var offset = dateTime.Kind == DateTimeKind.Utc ? TimeSpan.Zero : Clock.Zone.GetUtcOffset(WithoutZone(dateTime));
        return new DateTimeOffset(WithoutZone(dateTime), offset).ToUnixTimeSeconds();
    }

    public static long ConvertDateTimeToTimestamp(DateTime dateTime) => ConvertToTimestamp(dateTime);

    public static DateTime ConvertTimestampToDateTime(long ts) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(Math.Clamp(ts, Earliest, Latest)), Clock.Zone).DateTime;

    public static long GetStartOfDayTimestamp() => ConvertToTimestamp(GetCurrentTimeDateTime().Date);

    public static double GetSecondsUntilEndOfDay() => GetSecondsUntil(GetCurrentTimeDateTime().Date.AddDays(1));

    /// <summary>Seconds that pass until then, also where summer time begins or ends meanwhile.</summary>
    /// <param name="local">Local time; negative for one that has passed.</param>
    public static double GetSecondsUntil(DateTime local)
    {
        var now = Clock.Now;
        return (local - now.DateTime - (Clock.Zone.GetUtcOffset(WithoutZone(local)) - now.Offset)).TotalSeconds;
    }

    /// <summary>Calendar days between the local dates of two timestamps, in either order.</summary>
    public static int GetDaysDiffBetweenTimestampsLocalTime(long ts1, long ts2) =>
        Math.Abs((ConvertTimestampToDateTime(ts1).Date - ConvertTimestampToDateTime(ts2).Date).Days);

    public static DateTimeOffset GetEpochDateTime() => DateTimeOffset.UnixEpoch;

    public static string GetFormattedDate(string format) => GetCurrentTimeDateTime().ToString(format);

    public static string GetConvertedTimeStr(long seconds, string format) => TimeSpan.FromSeconds(seconds).ToString(format);

    private static DateTime WithoutZone(DateTime dateTime) => DateTime.SpecifyKind(dateTime, DateTimeKind.Unspecified);
}

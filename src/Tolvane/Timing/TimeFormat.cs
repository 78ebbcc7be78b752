/*
 * Splits a number of seconds into days, hours, minutes and seconds and writes them in the layout
 * that the caller picks. GetTimeRemainingAsString first turns a target time into a difference from
 * now; both public methods then share the same split and the same choice of layout.
 */
using Tolvane.Common;

namespace Tolvane.Timing;

/// <summary>Turns seconds into the short texts of timers.</summary>
public static class TimeFormat
{
    /// <summary>
    /// In these formats 00 pads to two digits but cuts nothing off: 5 hours give 05, 125 hours give
    /// 125.
    /// </summary>
    public const string FORMAT_DH = "{0:00}d {1:00}h";
    public const string FORMAT_DEFAULT_HMS = "{0:00}:{1:00}:{2:00}";
    public const string FORMAT_HMS = "{0:00}:{1:00}:{2:00}";
    public const string FORMAT_MS = "{0:00}:{1:00}";
    public const string FORMAT_XMS = "{0:00}m {1:00}s";
    public const string FORMAT_HM = "{0:00}h {1:00}m";
    public const string FORMAT_DHMS = "{0:00}d {1:00}h {2:00}m {3:00}s";
    public const string FORMAT_DHM = "{0}d {1:00}h {2:00}m";
    public const string FORMAT_XDHHMM = "{0}D {1:00}:{2:00}";
    public const string FORMAT_XHMMSS = "{0}H {1:00}:{2:00}";

    /// <param name="targetTime">Unix seconds.</param>
    public static string GetTimeRemainingAsString(long targetTime, TimeFormatEnum format) =>
        GetTimerStringWithFormat(targetTime - CommonUtil.GetCurrentTimestamp(), format);

    public static string GetTimerStringWithFormat(long secondDiff, TimeFormatEnum format)
    {
        // A time that has passed reads as zero, not as a negative text.
        var total = Math.Max(0, secondDiff);
        // HM and HMS have no place for days, so their hours run past 23: 90000 seconds are "25h
        // 00m" in HM but "1d 01h 00m" in DHM.
        var showsDays = format is not (TimeFormatEnum.HM or TimeFormatEnum.HMS);
        var ofDay = showsDays ? total % CommonConstants.SECONDS_IN_DAY : total;
        return Write(format, total / CommonConstants.SECONDS_IN_DAY, ofDay / 3600, ofDay % 3600 / 60, ofDay % 60);
    }

    /// <summary>
    /// The first arm that fits wins, so the tests for days must stay before those for hours. XDHXMS
    /// turns 90061 seconds into "01d 01h", 3661 into "01h 01m" and 61 into "01m 01s". DEFAULT has
    /// no arm of its own and ends in the last two.
    /// </summary>
    private static string Write(TimeFormatEnum format, long days, long hours, long minutes, long seconds) => format switch
    {
        TimeFormatEnum.HM => string.Format(FORMAT_HM, hours, minutes),
        TimeFormatEnum.HMS => string.Format(FORMAT_HMS, hours, minutes, seconds),
        TimeFormatEnum.DHMS => string.Format(FORMAT_DHMS, days, hours, minutes, seconds),
        TimeFormatEnum.DH => string.Format(FORMAT_DH, days, hours),
        TimeFormatEnum.MS => string.Format(FORMAT_MS, minutes, seconds),
        TimeFormatEnum.DHM => string.Format(FORMAT_DHM, days, hours, minutes),
        TimeFormatEnum.XDHMM when days > 0 => string.Format(FORMAT_XDHHMM, days, hours, minutes),
        TimeFormatEnum.XDHMM when hours > 0 => string.Format(FORMAT_XHMMSS, hours, minutes, seconds),
        TimeFormatEnum.XDHXMM or TimeFormatEnum.XDHXMS when days > 0 => string.Format(FORMAT_DH, days, hours),
        TimeFormatEnum.XDHXMM or TimeFormatEnum.XDHXMS when hours > 0 => string.Format(FORMAT_HM, hours, minutes),
        TimeFormatEnum.XDHMM or TimeFormatEnum.XDHXMM => string.Format(FORMAT_MS, minutes, seconds),
        TimeFormatEnum.XDHXMS => string.Format(FORMAT_XMS, minutes, seconds),
        TimeFormatEnum.SDHMS => WriteLargestPart(days, hours, minutes, seconds),
        _ when days > 0 => string.Format(FORMAT_DHM, days, hours, minutes),
        _ => string.Format(FORMAT_DEFAULT_HMS, hours, minutes, seconds),
    };

    /// <summary>
    /// The rest is dropped, not rounded: 7199 seconds give "1h", and 0 gives "0s".
    /// </summary>
    private static string WriteLargestPart(long days, long hours, long minutes, long seconds)
    {
        if (days > 0)
            return $"{days}d";
        if (hours > 0)
            return $"{hours}h";
        return minutes > 0 ? $"{minutes}m" : $"{seconds}s";
    }
}

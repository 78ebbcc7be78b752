using Tolvane.Common;

namespace Tolvane.Timing;

/// <summary>
/// The one rule for times that were written down. The clock may have been ahead then, and may be set at any moment: what
/// begins in the future, or ends later than it ever could from now, is over. Times are Unix seconds.
/// </summary>
public static class SavedTime
{
    /// <summary>Seconds. Clocks are put right by a little all the time: a time no further ahead than this is no wrong one.</summary>
    private const long Correction = 5 * CommonConstants.SECONDS_IN_MINUTES;

    private static long Now => CommonUtil.GetCurrentTimestamp();

    /// <summary>Only a clock that was wrong can have written it.</summary>
    public static bool IsFuture(long time) => time > Now + Correction;

    /// <summary>What began then and lasts so many seconds is not over.</summary>
    public static bool IsRunning(long start, long seconds) => !IsFuture(start) && Now - start < seconds;

    /// <param name="end">Of something that runs.</param>
    /// <param name="longest">Seconds that it lasts where it begins now.</param>
    public static bool CanEnd(long end, long longest) => end - Now <= longest;

    /// <summary>Seconds from one look at the clock to the next: they never run backwards.</summary>
    public static long Between(long former, long later) => Math.Max(0, later - former);
}

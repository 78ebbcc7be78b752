using Tolvane.Common;
using Tolvane.Players;
using Tolvane.Timing;

namespace Tolvane.Popups;

/// <summary>Holds the rules of one popup against what was shown so far.</summary>
internal sealed class PopupLimits(PopupConfigData config, UserDataHandler user)
{
    /// <summary>What speaks against showing it now, or null.</summary>
    public string? FindObstacle(PopupScreenDataObject record)
    {
        if (IsReached(config.MaxLifetimeViews, record.LifeTimeShowCount))
            return "failed max lifetime views";
        if (IsReached(config.MaxDailyViews, record.GetSeenTodayCount()))
            return "failed max daily views";
        if (IsReached(config.MaxSessionViews, record.SeenSessionCount))
            return "failed max session views";
        if (config.LimitInstallDays > user.GetDaysSinceInstall())
            return "failed daysSince install";
        if (config.LimitMinSessionForDay > user.GetSessionCountToday())
            return "failed min session for day";
        return IsCoolingDown(record.LastShownTimeStamp) ? "failed cooldown since last shown" : null;
    }

    private static bool IsReached(long limit, long count) => limit != PopupConfigData.NoLimit && count >= limit;

    private bool IsCoolingDown(long lastShown)
    {
        var now = CommonUtil.GetCurrentTimestamp();
        return config.CooldownData switch
        {
            { CooldownType: PopupConfigCooldownType.CooldownInSeconds } seconds => SavedTime.IsRunning(lastShown, seconds.Cooldown),
            { CooldownType: PopupConfigCooldownType.CooldownCalendarDays } days =>
                CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(lastShown, now) < days.Cooldown,
            _ => false,
        };
    }
}

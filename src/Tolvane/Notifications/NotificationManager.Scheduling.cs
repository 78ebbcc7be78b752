/*
 * Turns the written details into scheduled notifications each time ScheduleNotifications runs.
 * Both lists pass through IsWanted, where a condition may rewrite a detail, then GetFireTime, then
 * ScheduleNotificationCommon, which names the detail and lets Schedule cancel its former entry and
 * send the new one. Make builds what the center receives: translated texts, picture paths and
 * JSON. The numbers gather in _ids and are saved at the end, so that CancelAll can take them back
 * later.
 */
using System.Globalization;
using Engine.Hosting;
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Localisation;
using Tolvane.Tracking;

namespace Tolvane.Notifications;

/// <summary>From what was written to what will be shown, and when.</summary>
public sealed partial class NotificationManager
{
    private const string DefaultLargeIcon = "large_icon";

    /// <summary>
    /// Set only while ScheduleNotifications runs, so a call made from within it returns at once.
    /// </summary>
    private bool _isScheduling;

    /// <summary>By the local clock.</summary>
    /// <param name="detail">Already brought up to date by its condition.</param>
    /// <param name="spread">Its share of the random minutes, from 0 to 1.</param>
    public static DateTime GetFireTime(FixedTimeNotificationDetails detail, double spread)
    {
        var now = CommonUtil.GetCurrentTimeDateTime();
        // Without a delay only the hour is compared: at 14:30, hour 18 means today, but hour 14
        // means tomorrow, whatever the minute. A delay of 2 skips the comparison and counts two
        // days from today.
        var isStillToday = detail.DelayInScheduleInDays != 0 || detail.Hour > now.Hour;
        return now.Date
            .AddDays(isStillToday ? detail.DelayInScheduleInDays : 1)
            .AddHours(detail.Hour)
            .AddMinutes(detail.Minute + (spread * detail.RandomSchedulingTimeIntervalInMins));
    }

    public void ScheduleNotifications()
    {
        // Past this check _details is not null, since LoadAssets sets _assetsLoaded only after it
        // has found the asset.
        if (_isScheduling || !_assetsLoaded)
            return;
        _isScheduling = true;
        try
        {
            // One count runs through both lists. Details that IsWanted turns down use up no place.
            var place = 1;
            foreach (var detail in _details!.FixedTimeNotificationDetailsList.Where(IsWanted))
                ScheduleNotificationCommon(detail, GetFireTime(detail, Random.Shared.NextDouble()), place++, RepeatOf(detail));
            foreach (var detail in _details.FixedDelayNotificationDelayList.Where(IsWanted))
                ScheduleNotificationCommon(detail, GetFireTime(detail, Random.Shared.NextDouble()), place++, null);
        }
        finally
        {
            // Runs even if a detail throws, so the numbers of what was already sent are kept for
            // cancelling.
            _ids.Save();
            _isScheduling = false;
        }
    }

    /// <summary>
    /// Counts from the moment of scheduling: 60 minutes with a spread of 0.5 over 30 random minutes
    /// gives 75 minutes from now.
    /// </summary>
    private static DateTime GetFireTime(FixedDelayNotificationDelay detail, double spread) => CommonUtil.GetCurrentTimeDateTime()
        .AddMinutes(detail.DelayInMinutes + (spread * detail.RandomSchedulingTimeIntervalInMins));

    private static TimeSpan? RepeatOf(FixedTimeNotificationDetails detail) =>
        detail.RepeatingIntervalInSecs == 0 ? null : TimeSpan.FromSeconds(detail.RepeatingIntervalInSecs);

    /// <summary>
    /// A filter with a side effect. Where calls it lazily, just before the fire time of the same
    /// detail is reckoned, so a delay changed by the condition still counts. Enumerating the
    /// filtered list twice would update the details twice.
    /// </summary>
    private static bool IsWanted(NotificationDetail detail)
    {
        if (detail.ScheduleCondition is not { } condition)
            return true;
        if (!condition.CanSchedule(detail))
            return false;

        condition.UpdateMetaData(detail);
        return true;
    }

    private void ScheduleNotificationCommon(NotificationDetail detail, DateTime fireTime, int place, TimeSpan? repeat)
    {
        // The name is written into the loaded detail, so a nameless one keeps its first place,
        // such as notification_3, on later runs too.
        if (string.IsNullOrWhiteSpace(detail.NotificationId))
            detail.NotificationId = $"notification_{place}";
        var id = Schedule(detail, fireTime, repeat);
        TrackAlarm(
            TrackingConstants.TRACK_SET, id.ToString(CultureInfo.InvariantCulture), place.ToString(CultureInfo.InvariantCulture),
            detail.Title, fireTime.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture));
    }

    private int Schedule(NotificationDetail detail, DateTime fireTime, TimeSpan? repeat)
    {
        var key = string.Create(CultureInfo.InvariantCulture, $"{detail.NotificationId}_{fireTime:yyyyMMddHHmmss}");
        // FindFormer still sees the numbers of the previous run, because those added now replace
        // them only in Save. An unknown key gives -1, which is passed on and tracked like any
        // other number.
        var former = _ids.FindFormer(key);
        center.CancelScheduled(former);
        TrackAlarm(TrackingConstants.TRACK_CANCEL, "", $"{key}:{former}", detail.Title, "");

        var id = center.Send(Make(detail, fireTime, repeat), detail.ChannelId);
        _ids.Add(key, id);
        return id;
    }

    private static void TrackAlarm(string c, string o, string f, string g, string s) =>
        Track.AddTracking(TrackingConstants.TRACK_LOCAL, TrackingConstants.TRACK_ALARM_SET, c, o, f, g, s);

    /// <summary>
    /// If the detail's own large icon has no known key, the default one is used, and that may be
    /// null as well. The big picture is filled only for the Image type; a runtime picture travels
    /// in the JSON instead.
    /// </summary>
    private ScheduledNotification Make(NotificationDetail detail, DateTime fireTime, TimeSpan? repeat) => new(
        LocalizationManager.Localize(detail.Title),
        LocalizationManager.Localize(detail.Body),
        fireTime,
        repeat,
        detail.Color,
        (detail.OverrideLargeIcon ? FindPicture(detail.LargeIcon?.ImageKey) : null) ?? FindPicture(DefaultLargeIcon),
        detail.NotificationType == NotificationType.Image ? FindPicture(detail.ImageDetails?.ImageKey) : null,
        MakeIntentData(detail) is { } data ? JsonConvert.SerializeObject(data, CommonUtil.NullIgnoreJsonSerializerSettings) : null);

    /// <summary>
    /// Gives null for an empty or unknown key. Whether the file exists is not checked here.
    /// </summary>
    private string? FindPicture(string? imageKey) =>
        _details!.TryGetImage(imageKey, out var image) ? Path.Combine(GameHost.Require().ContentFolder, image!.Image) : null;

    private static NotificationMetaData? MakeIntentData(NotificationDetail detail) => detail switch
    {
        { NotificationType: NotificationType.RuntimeImagePath, RuntimeImagePath.Length: > 0 } => new NotificationMetaData
        {
            ImagePath = Path.Combine(GameHost.Require().DataFolder, detail.RuntimeImagePath),
            Title = detail.Title,
            Body = detail.Body,
        },
        { NotificationType: NotificationType.CustomLayout, CustomLayoutDetails: { } layout } => MakeLayoutData(detail, layout),
        _ => null,
    };

    private static NotificationMetaData? MakeLayoutData(NotificationDetail detail, CustomLayoutNotificationDetails layout)
    {
        // Pictures win over layout files. The layout names then come from NotificationId, which
        // ScheduleNotificationCommon has filled by now.
        if (layout.CollapsedImage != null || layout.ExpandedImage != null)
        {
            var name = CommonUtil.SanitizeDrawableName(detail.NotificationId);
            return new NotificationMetaData { ExpandedLayoutFileName = name + "_expanded", CollapsedLayoutFileName = name + "_collapsed" };
        }

        // Needs a collapsed layout and an expanded one ending in lower-case .xml; otherwise no
        // data is sent. A path such as layouts/big.xml becomes big.
        return layout.CollapsedLayoutXml != null && Path.GetExtension(layout.ExpandedLayoutXml) == ".xml"
            ? new NotificationMetaData
            {
                ExpandedLayoutFileName = Path.GetFileNameWithoutExtension(layout.ExpandedLayoutXml),
                CollapsedLayoutFileName = Path.GetFileNameWithoutExtension(layout.CollapsedLayoutXml),
            }
            : null;
    }
}

/*
 * Tests when the player is asked for permission to notify, what is scheduled when the game is left
 * and cleared on return, and how the desktop centre catches up after a long sleep. The manager
 * works against a recording centre and a platform that reveals only its system level. Start puts
 * both in place; what happened is then read from the centre, the preferences and the tracked rows.
 */
using System.Reflection;
using Engine.Hosting;
using Tolvane.Common;
using Tolvane.Common.Platform;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Notifications;
using Tolvane.Players;
using Tolvane.Preferences;

namespace Tolvane.Tests.Notifications;

public sealed class NotificationManagerTests : IDisposable
{
    private static readonly NotificationDetails Details = new()
    {
        FixedTimeNotificationDetailsList = [new() { NotificationId = "evening", Title = "Evening", Hour = 20 }],
        FixedDelayNotificationDelayList = [new() { Title = "Later", DelayInMinutes = 90 }],
    };

    private readonly AssetRun _run = new(null, Details, new NotificationChannels());
    private readonly Center _center = new();
    private readonly CommonPrefsManager _preferences;
    /// <summary>
    /// The native platform is static and replaced in Start; it is kept here so that Dispose can
    /// give it back to other tests.
    /// </summary>
    private readonly INativePlatform _former = CommonUtil.Native;

    public NotificationManagerTests()
    {
        _preferences = _run.Start(new CommonPrefsManager());
        DependencyProvider.BindInstance(new OrrinLifeCycleHandler());
    }

    /// <summary>
    /// Asking begins at level 33, and a refusal is asked about again. Only an earlier agreement, or
    /// an older system, ends in the row that calls the player ineligible.
    /// </summary>
    [Theory]
    [InlineData(32, NOTIFICATION_PERMISSION_STATUS.NOTIF_PERMISSION_UNDEFINED, 0)]
    [InlineData(33, NOTIFICATION_PERMISSION_STATUS.NOTIF_PERMISSION_UNDEFINED, 1)]
    [InlineData(33, NOTIFICATION_PERMISSION_STATUS.NOTIF_PERMISSION_DENIED, 1)]
    [InlineData(33, NOTIFICATION_PERMISSION_STATUS.NOTIF_PERMISSION_ACCEPTED, 0)]
    public void Newer_systems_ask_until_the_player_agrees(int level, NOTIFICATION_PERMISSION_STATUS status, int questions)
    {
        _preferences.NotificationPermissionStatus = status;
        Start(level);
        Assert.Equal(questions, _center.Questions);
        // The stored counter goes up by two for a single question.
        Assert.Equal(2 * questions, _preferences.TimesNotificationPermissionPopupShown);
        Assert.Equal(questions == 0, _run.Tracks.Rows.Contains("notif_permissions notif_perm_ineligible os_update 0 splash"));
    }

    [Fact]
    public void Whoever_leaves_has_one_schedule_and_whoever_returns_has_none()
    {
        var manager = Start(level: 0);
        manager.AppPauseEvent(true);
        // A second pause without a return must replace the schedule. The centre numbers on, so the
        // first pair had the ids 1 and 2 and the remaining one has 3 and 4, which is why Later is
        // set and tapped as 4.
        manager.AppPauseEvent(true);
        // The game begins at noon: the fixed time falls on the same evening, and a delay of 90
        // minutes ends at 13:30.
        Assert.Equal(["Evening 03-05 20:00", "Later 03-05 13:30"], _center.Scheduled.Values);
        Assert.Contains("local alarm_set cancel evening_20260305200000:1 Evening", _run.Tracks.Rows);
        Assert.Contains("local alarm_set set 4 2 Later 03/05/2026 13:30:00", _run.Tracks.Rows);

        _center.LastTapped = new TappedNotification(4, "Later", "");
        manager.AppPauseEvent(false);
        // The tapped notice is still there at the second return, but its click may be tracked only
        // once.
        manager.AppPauseEvent(false);
        Assert.Empty(_center.Scheduled);
        Assert.Single(_run.Tracks.Rows, "local click Later 4");
    }

    [Fact]
    public void A_machine_that_slept_for_days_shows_a_daily_notice_once()
    {
        using var center = new DesktopNotificationCenter();
        center.Send(new ScheduledNotification("Daily", "", new DateTime(2026, 3, 5, 20, 0, 0), TimeSpan.FromDays(1), default, null, null, null), "");
        var notices = ((NoDesktop)_run.Game.Host.Desktop).Notices;
        // Each step goes from noon to noon. One day passes one evening and shows the first notice;
        // five days pass five evenings but add only one, and the next day adds the third.
        foreach (var (days, shown) in new[] { (1, 1), (5, 2), (1, 3) })
        {
            _run.Game.Time.Advance(days * CommonConstants.SECONDS_IN_DAY);
            _run.Game.Advance(1);
            Assert.Equal(shown, notices.Count);
        }
    }

    public void Dispose()
    {
        CommonUtil.Native = _former;
        _run.Dispose();
    }

    private NotificationManager Start(int level)
    {
        // DispatchProxy derives a class from Phone at run time, so Phone must stay unsealed and
        // keep a constructor without parameters. The platform has to be in place before the device
        // details and the manager start.
        CommonUtil.Native = DispatchProxy.Create<INativePlatform, Phone>();
        ((Phone)CommonUtil.Native).Level = level;
        var manager = new NotificationManager(_center).With(_preferences, _run.Start(new DeviceDetails()));
        _run.Game.Finish(manager.Initialize());
        return manager;
    }

    /// <summary>Says only which system it runs on.</summary>
    public class Phone : DispatchProxy
    {
        public int Level { get; set; }

        /// <summary>
        /// Text members return the system's description, with the level padded to three digits,
        /// such as API-033. Anything else throws, so a new use of the platform shows up as a
        /// failing test.
        /// </summary>
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) =>
            targetMethod!.ReturnType == typeof(string) ? $"Phone / API-{Level:000}" : throw new NotSupportedException();
    }

    private sealed class Center : INotificationCenter
    {
        private int _lastId;

        public int Questions { get; private set; }

        public Dictionary<int, string> Scheduled { get; } = [];

        public TappedNotification? LastTapped { get; set; }

        public void RegisterChannel(NotificationChannel channel)
        {
        }

        public int Send(ScheduledNotification notification, string channelId)
        {
            // Ids begin at 1 and are not used again after a cancellation, which lets a test tell
            // an old schedule from a new one.
            Scheduled[++_lastId] = $"{notification.Title} {notification.FireTime:MM-dd HH:mm}";
            return _lastId;
        }

        public void CancelScheduled(int id) => Scheduled.Remove(id);

        public void CancelAll() => Scheduled.Clear();

        public void RequestPermission(Action<NOTIFICATION_PERMISSION_STATUS> onAnswer)
        {
            Questions++;
            // The answer comes within the call and is always yes.
            onAnswer(NOTIFICATION_PERMISSION_STATUS.NOTIF_PERMISSION_ACCEPTED);
        }

        public void Dispose()
        {
        }
    }
}

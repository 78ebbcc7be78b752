/*
 * Ties the notification center to the life of the game. Initialize reads the saved numbers,
 * settles the permission, loads the assets, cancels what an earlier run left behind and then
 * listens for pauses. From then on AppPauseEvent drives everything: each change cancels first,
 * then a pause schedules anew and a return reports a tap. The center, _ids and _details are shared
 * with the scheduling half of the class, which does nothing until _assetsLoaded is set.
 */
using System.Globalization;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Players;
using Tolvane.Preferences;
using Tolvane.Tracking;

namespace Tolvane.Notifications;

/// <summary>
/// Schedules the game's notifications whenever the player leaves, and takes all of them back on the return: one only
/// ever comes to somebody who is away.
/// </summary>
public sealed partial class NotificationManager(INotificationCenter center) : BaseManager
{
    /// <summary>
    /// Null until Initialize, so CancelAll and scheduling must not run before it.
    /// </summary>
    private NotificationIds _ids = null!;
    private NotificationDetails? _details;
    private OrrinLifeCycleHandler? _orrinLifeCycleHandler;
    private bool _assetsLoaded;
    private string _idSentClickTrackingForThisSession = "";

    public override List<Type> Dependencies { get; } =
    [
        typeof(DeviceDetails), typeof(CommonPrefsManager), typeof(AssetProvider), typeof(Track),
    ];

    private CommonPrefsManager Preferences => Needed<CommonPrefsManager>();

    private string PromptCount => Preferences.TimesNotificationPermissionPopupShown.ToString(CultureInfo.InvariantCulture);

    public override Task Initialize()
    {
        // Must come first, as CancelAll below goes through the numbers read here.
        _ids = new NotificationIds();
        TrackTap();
        // Read before asking, because a center may answer within the call, as
        // DesktopNotificationCenter does, and overwrite the stored status.
        var formerStatus = Preferences.NotificationPermissionStatus;
        AskForPermission();
        TrackNewSystem(formerStatus);
        LoadAssets();
        CancelAll();
        _orrinLifeCycleHandler = DependencyProvider.Get<OrrinLifeCycleHandler>();
        _orrinLifeCycleHandler.OnApplicationPause += AppPauseEvent;
        return Task.CompletedTask;
    }

    public void AppPauseEvent(bool paused)
    {
        // Cancelling on a pause as well keeps two pauses in a row from scheduling everything
        // twice.
        CancelAll();
        if (paused)
            ScheduleNotifications();
        else
            TrackTap();
    }

    public void SetNotificationPermissionStatus(NOTIFICATION_PERMISSION_STATUS status)
    {
        // Stored and counted before tracking, because TrackPermission reads the count at the
        // moment it is called.
        Preferences.NotificationPermissionStatus = status;
        Preferences.TimesNotificationPermissionPopupShown++;
        TrackPermission(TrackingConstants.TRACK_NOTIF_PERM_ELIGIBLE, "");
        TrackPermission(TrackingConstants.TRACK_NOTIF_STATUS, status.ToString());
    }

    public override void Dispose()
    {
        // Null if Initialize never got as far as subscribing.
        if (_orrinLifeCycleHandler != null)
            _orrinLifeCycleHandler.OnApplicationPause -= AppPauseEvent;
        center.Dispose();
    }

    /// <summary>Only newer systems ask the player, and only until the player has agreed.</summary>
    private void AskForPermission()
    {
        // A refusal counts as open, so the player is asked again at the next start.
        var isOpen = Preferences.NotificationPermissionStatus is
            NOTIFICATION_PERMISSION_STATUS.NOTIF_PERMISSION_UNDEFINED or NOTIFICATION_PERMISSION_STATUS.NOTIF_PERMISSION_DENIED;
        if (!isOpen || CommonUtil.GetAndroidSDKVerion() < CommonConstants.TARGET_OS_VERSION_FOR_NOTIFICATION_PERMISSIONS)
        {
            TrackPermission(TrackingConstants.TRACK_NOTIF_PERM_INELIGIBLE, TrackingConstants.TRACK_OS_UPDATE);
            return;
        }

        Preferences.TimesNotificationPermissionPopupShown++;
        center.RequestPermission(SetNotificationPermissionStatus);
    }

    private void TrackPermission(string p, string c) => Track.AddTracking(
        TrackingConstants.TRACK_NOTIF_PERMISSIONS, p, c, PromptCount, "", TrackingConstants.TRACK_SPLASH);

    private void TrackNewSystem(NOTIFICATION_PERMISSION_STATUS formerStatus)
    {
        var system = CommonUtil.Native.GetOsDescription();
        // SeeSystem also stores the new description, so each change is reported once. An unchanged
        // system gives null and ends here.
        if (Needed<DeviceDetails>().SeeSystem(system) is not { } former)
            return;

        Track.AddTracking(
            TrackingConstants.TRACK_NOTIF_PERMISSIONS, TrackingConstants.TRACK_OS_UPDATE, former, system,
            TrackingConstants.TRACK_NOTIF_PERMISSIONS, $"{formerStatus}", $"{Preferences.NotificationPermissionStatus}");
    }

    private void LoadAssets()
    {
        _details = Needed<AssetProvider>().LoadConfigAssetAsync<NotificationDetails>();
        var channels = Needed<AssetProvider>().LoadConfigAssetAsync<NotificationChannels>();
        // If either asset is missing, nothing is scheduled in this run, while cancelling goes on
        // working.
        if (_details == null || channels == null)
            return;

        channels.Channels.ForEach(center.RegisterChannel);
        _assetsLoaded = true;
    }

    private void CancelAll()
    {
        // The center may not know numbers from an earlier run: DesktopNotificationCenter starts
        // with an empty list. Hence the saved ones are cancelled one by one, before the center
        // drops those it holds itself.
        foreach (var id in _ids.Former)
            center.CancelScheduled(id);
        center.CancelAll();
    }

    /// <summary>Once for each notification that brought the player here.</summary>
    private void TrackTap()
    {
        if (center.LastTapped is not { } tapped)
            return;
        var id = tapped.Id.ToString(CultureInfo.InvariantCulture);
        // LastTapped stays set after a tap, so each return sees it again. If 3 was reported,
        // another 3 is passed over, but a 5 is sent.
        if (id == _idSentClickTrackingForThisSession)
            return;

        Track.AddTracking(TrackingConstants.TRACK_LOCAL, TrackingConstants.TRACK_CLICK, "", tapped.Title, id, tapped.Body);
        _idSentClickTrackingForThisSession = id;
    }
}

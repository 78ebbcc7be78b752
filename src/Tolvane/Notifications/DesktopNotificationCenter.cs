using Engine.Hosting;
using Engine.Timing;
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Preferences;

namespace Tolvane.Notifications;

/// <summary>
/// Keeps the schedule in the running game and shows what is due as a notice of the desktop. Once the game is closed
/// nothing can come any more.
/// </summary>
internal sealed class DesktopNotificationCenter : INotificationCenter
{
    /// <summary>The wall clock may jump, e.g. while the system sleeps, so it is looked at again and again.</summary>
    private const double LongestWait = 60;

    private readonly Dictionary<int, CancellationTokenSource> _waiting = [];
    private readonly HashSet<uint> _shown = [];
    private int _lastId;

    public TappedNotification? LastTapped { get; private set; }

    /// <summary>Desktops know programs, not channels.</summary>
    public void RegisterChannel(NotificationChannel channel)
    {
    }

    public int Send(ScheduledNotification notification, string channelId)
    {
        var id = ++_lastId;
        _waiting[id] = new CancellationTokenSource();
        ShowWhenDue(id, notification, channelId, _waiting[id].Token).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
        return id;
    }

    public void CancelScheduled(int id)
    {
        if (_waiting.Remove(id, out var waiting))
            waiting.Cancel();
    }

    public void CancelAll()
    {
        foreach (var id in _waiting.Keys.ToList())
            CancelScheduled(id);
        foreach (var number in _shown)
            GameHost.Require().Desktop.WithdrawNotice(number);
        _shown.Clear();
    }

    /// <summary>A desktop lets every program speak.</summary>
    public void RequestPermission(Action<NOTIFICATION_PERMISSION_STATUS> onAnswer) =>
        onAnswer(NOTIFICATION_PERMISSION_STATUS.NOTIF_PERMISSION_ACCEPTED);

    public void Dispose() => CancelAll();

    private async Task ShowWhenDue(int id, ScheduledNotification notification, string channelId, CancellationToken token)
    {
        for (DateTime? due = notification.FireTime; due != null; due += notification.RepeatInterval)
        {
            while (due > CommonUtil.GetCurrentTimeDateTime())
                await Delay.Real((float)Math.Min((due.Value - CommonUtil.GetCurrentTimeDateTime()).TotalSeconds, LongestWait), token);
            // Whoever wakes the machine after days wants one of them, not all.
            if (due + notification.RepeatInterval <= CommonUtil.GetCurrentTimeDateTime())
                continue;

            Dudodu.Log($"Notification {id} {notification.Title} {notification.Body} {channelId}");
            await Show(id, notification, token);
        }
    }

    private async Task Show(int id, ScheduledNotification notification, CancellationToken token)
    {
        var picture = notification.BigPicture ?? PictureIn(notification.IntentData) ?? notification.LargeIcon;
        var number = await GameHost.Require().Desktop.ShowNotice(new DesktopNotice(
            notification.Title, notification.Body, picture, () => LastTapped = new TappedNotification(id, notification.Title, notification.Body)));
        if (number == 0)
            return;
        if (token.IsCancellationRequested)
            GameHost.Require().Desktop.WithdrawNotice(number);
        else
            _shown.Add(number);
    }

    private static string? PictureIn(string? intentData) =>
        intentData == null ? null : JsonConvert.DeserializeObject<NotificationMetaData>(intentData)?.ImagePath;
}

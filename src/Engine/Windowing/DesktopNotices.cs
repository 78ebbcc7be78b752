using Engine.Hosting;
using Tmds.DBus.Protocol;

namespace Engine.Windowing;

/// <summary>
/// Notices through the service that Linux desktops offer on their session bus. It is looked for with the first notice;
/// where none answers, there is one line in the log.
/// </summary>
/// <param name="host">Clicks are told on its main thread.</param>
/// <param name="options">Who shows the notices.</param>
/// <param name="comeForward">Brings the game to the front.</param>
/// <param name="address">Of the bus.</param>
internal sealed class DesktopNotices(GameHost host, WindowOptions options, Action comeForward, string? address) : IDisposable
{
    private const string Service = "org.freedesktop.Notifications";
    private const string ServicePath = "/org/freedesktop/Notifications";

    /// <summary>What a click on the notice itself is called.</summary>
    private const string DefaultAction = "default";

    private readonly Dictionary<uint, DesktopNotice> _shown = [];
    private Task? _connecting;
    private bool _hasFailed;

    /// <summary>Null until the first notice, and where there is none.</summary>
    private DBusConnection? _bus;

    public async Task<uint> Show(DesktopNotice notice)
    {
        await (_connecting ??= Connect());
        if (_bus is not { } bus)
            return 0;

        try
        {
            var number = await bus.CallMethodAsync(Notify(bus, notice), static (answer, _) => answer.GetBodyReader().ReadUInt32());
            _shown[number] = notice;
            return number;
        }
        catch (DBusExceptionBase exception)
        {
            TellOnce(exception);
            return 0;
        }
    }

    public void Withdraw(uint number)
    {
        if (_shown.Remove(number))
            _bus?.TrySendMessage(CloseNotification(_bus, number));
    }

    public void Dispose()
    {
        foreach (var number in _shown.Keys.ToList())
            Withdraw(number);
        _bus?.Dispose();
    }

    private async Task Connect()
    {
        try
        {
            if (string.IsNullOrEmpty(address))
                throw new DBusConnectionException("there is no session bus");

            var bus = new DBusConnection(address);
            await bus.ConnectAsync();
            await bus.WatchSignalAsync(Service, ServicePath, Service, "ActionInvoked", ReadClick, OnClick, ObserverFlags.None, emitOnCapturedContext: false);
            _bus = bus;
        }
        catch (DBusExceptionBase exception)
        {
            TellOnce(exception);
        }
    }

    private void TellOnce(Exception exception)
    {
        if (!_hasFailed)
            host.Errors.Log($"No notices on this desktop: {exception.Message}");
        _hasFailed = true;
    }

    private static (uint Number, string Action) ReadClick(Message message, object? state)
    {
        var reader = message.GetBodyReader();
        return (reader.ReadUInt32(), reader.ReadString());
    }

    /// <summary>Comes on a thread of the bus, and for the notices of all programs.</summary>
    private void OnClick(Notification<(uint Number, string Action)> click)
    {
        if (click.HasValue && click.Value.Action == DefaultAction)
            host.MainThread.Post(_ => Click(click.Value.Number), null);
    }

    private void Click(uint number)
    {
        if (!_shown.Remove(number, out var notice))
            return;

        notice.Clicked?.Invoke();
        comeForward();
    }

    private MessageBuffer Notify(DBusConnection bus, DesktopNotice notice)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, ServicePath, Service, "Notify", "susssasa{sv}i");
        writer.WriteString(options.Title);
        writer.WriteUInt32(0); // takes the place of no other notice
        writer.WriteString(options.Icon ?? "");
        writer.WriteString(notice.Title);
        writer.WriteString(System.Net.WebUtility.HtmlEncode(notice.Body)); // some desktops read mark-up
        writer.WriteArray(new[] { DefaultAction, "" });
        writer.WriteDictionary(HintsFor(notice));
        writer.WriteInt32(-1); // stays as long as the desktop's notices do
        return writer.CreateMessage();
    }

    private Dictionary<string, VariantValue> HintsFor(DesktopNotice notice)
    {
        var hints = new Dictionary<string, VariantValue> { ["desktop-entry"] = options.AppId };
        if (notice.Picture != null)
            hints["image-path"] = new Uri(notice.Picture).AbsoluteUri;
        return hints;
    }

    private static MessageBuffer CloseNotification(DBusConnection bus, uint number)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, ServicePath, Service, "CloseNotification", "u");
        writer.WriteUInt32(number);
        return writer.CreateMessage();
    }
}

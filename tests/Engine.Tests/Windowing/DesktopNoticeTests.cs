/*
 * Runs DesktopNotices against a dbus-daemon started for each test. StartBus launches the daemon
 * and FindBus reads its address, or skips the test where there is none. In the first test
 * NoticeService takes the well-known name for notices on that bus, notes what it is sent and
 * signals clicks back; in the second nobody holds the name. Game.Finish and Game.AdvanceUntil wait
 * for the answers, and Dispose ends the daemon.
 */
using System.Diagnostics;
using Engine.Hosting;
using Engine.Windowing;
using Tests.Shared;
using Tmds.DBus.Protocol;

namespace Engine.Tests.Windowing;

/// <summary>A real session bus of the test's own, with or without somebody who shows notices.</summary>
public sealed class DesktopNoticeTests : GameTest
{
    private static readonly WindowOptions Options = new("Numora", "numora", "/icons/app.svg");

    /// <summary>
    /// Null where dbus-daemon could not be started.
    /// </summary>
    private readonly Process? _bus = StartBus();
    /// <summary>
    /// Counts the calls of the callback given to DesktopNotices, which is due once for a click on a
    /// notice of its own.
    /// </summary>
    private int _comings;

    [Fact]
    public void A_notice_is_shown_clicked_and_withdrawn()
    {
        var address = FindBus();
        var desktop = new NoticeService();
        using var connection = new DBusConnection(address);
        Game.Finish(connection.ConnectAsync().AsTask());
        connection.AddMethodHandler(desktop);
        // The handler is in place before the name is taken, so whoever finds the name also finds
        // an answer. Both come before the first notice.
        Game.Finish(connection.RequestNameAsync("org.freedesktop.Notifications"));
        using var notices = new DesktopNotices(Game.Host, Options, () => _comings++, address);

        var clicks = 0;
        var first = Game.Finish(notices.Show(new DesktopNotice("New puzzle", "2 < 3", "/pictures/a b.svg", () => clicks++)));
        var second = Game.Finish(notices.Show(new DesktopNotice("Another", "")));
        // The body goes out as markup, so its < is escaped, and the picture's path becomes a file
        // URI with %20 for the space. Without a picture the last field stays empty.
        Assert.Equal(["Numora|/icons/app.svg|New puzzle|2 &lt; 3|file:///pictures/a%20b.svg", "Numora|/icons/app.svg|Another||"], desktop.Shown);

        // The number 99 belongs to no notice. It is sent first, so if it counted, _comings would
        // already be past 1 when the real click arrives.
        desktop.Click(connection, number: 99);
        desktop.Click(connection, first);
        Game.AdvanceUntil(() => clicks == 1 && _comings == 1);
        notices.Withdraw(second);
        Game.AdvanceUntil(() => desktop.Closed.SequenceEqual([second]));
    }

    [Fact]
    public void Without_a_service_there_is_a_line_in_the_log_and_no_failure()
    {
        using var notices = new DesktopNotices(Game.Host, Options, () => { }, FindBus());
        using var busless = new DesktopNotices(Game.Host, Options, () => { }, null);
        // Zero stands for a notice that was not shown, which is why the service above numbers from
        // 1.
        Assert.Equal(0u, Game.Finish(notices.Show(new DesktopNotice("A", "b"))));
        Assert.Equal(0u, Game.Finish(notices.Show(new DesktopNotice("A", "b"))));
        Assert.Equal(0u, Game.Finish(busless.Show(new DesktopNotice("A", "b"))));
        Assert.Equal(0u, Game.Finish(busless.Show(new DesktopNotice("A", "b"))));
        // Four notices fail but two lines are expected: one for each DesktopNotices, not one for
        // each notice.
        Assert.Equal(2, Game.Errors.Lines.Count);
    }

    public override void Dispose()
    {
        _bus?.Kill();
        _bus?.Dispose();
        base.Dispose();
    }

    private static Process? StartBus()
    {
        try
        {
            // With --nofork the daemon stays this very child process, so Kill in Dispose reaches
            // it. Its address comes on the redirected output, where FindBus reads it.
            return Process.Start(new ProcessStartInfo("dbus-daemon", ["--session", "--nofork", "--print-address"]) { RedirectStandardOutput = true });
        }
        catch (System.ComponentModel.Win32Exception)
        {
            // Process.Start throws this when the program is not found; the tests are then skipped
            // instead of failing.
            return null;
        }
    }

    private string FindBus()
    {
        Assert.SkipWhen(_bus == null, "There is no dbus-daemon here");
        // Waits until the daemon has written its address. The line is used up by reading, so a
        // test may ask only once.
        return _bus!.StandardOutput.ReadLine()!;
    }

    private sealed class NoticeService : IPathMethodHandler
    {
        public List<string> Shown { get; } = [];

        public List<uint> Closed { get; } = [];

        public string Path => "/org/freedesktop/Notifications";

        public bool HandlesChildPaths => false;

        public void Click(DBusConnection bus, uint number)
        {
            using var writer = bus.GetMessageWriter();
            // No destination, so the signal goes to whoever listens. The signature "us" demands a
            // number and then a string, in the order written below.
            writer.WriteSignalHeader(null, Path, "org.freedesktop.Notifications", "ActionInvoked", "us");
            writer.WriteUInt32(number);
            writer.WriteString("default");
            bus.TrySendMessage(writer.CreateMessage());
        }

        public ValueTask HandleMethodAsync(MethodContext context)
        {
            var reader = context.Request.GetBodyReader();
            if (context.Request.MemberAsString == "Notify")
                Show(context, ref reader);
            else
                Closed.Add(reader.ReadUInt32());
            return default;
        }

        /// <summary>
        /// The body can only be read front to back, so the number after the app's name, and later
        /// the actions, are read just to get past them. The timeout at the end is left unread.
        /// </summary>
        private void Show(MethodContext context, ref Reader reader)
        {
            var app = reader.ReadString();
            reader.ReadUInt32();
            var texts = new[] { app, reader.ReadString(), reader.ReadString(), reader.ReadString() };
            reader.ReadArrayOfString();
            var hints = reader.ReadDictionaryOfStringToVariantValue();
            Shown.Add($"{string.Join('|', texts)}|{(hints.TryGetValue("image-path", out var picture) ? picture.GetString() : "")}");
            using var writer = context.CreateReplyWriter("u");
            // The count after adding serves as the notice's number: 1 for the first, 2 for the
            // second.
            writer.WriteUInt32((uint)Shown.Count);
            context.Reply(writer.CreateMessage());
        }
    }
}

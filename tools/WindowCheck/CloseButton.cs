/*
 * Asks a window to close through the X11 library, over a connection of its own that lasts for one
 * message. The message names the WM_DELETE_WINDOW protocol, so the program behind the window gets
 * to end by itself and its exit code can be checked. Nothing here waits for that; the caller does.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace WindowCheck;

/// <summary>Says to a window what a desktop says when the player presses its close button.</summary>
internal static partial class CloseButton
{
    private const int ClientMessage = 33;
    /// <summary>
    /// The format tells X the width of a value on the wire; in memory the library keeps each in a
    /// long, hence the nuint below.
    /// </summary>
    private const int BitsOfEachValue = 32;

    public static void Press(string display, string window)
    {
        var connection = XOpenDisplay(display);
        // The id must be one decimal number, so a caller with several lines of ids has to pick
        // one.
        var id = nuint.Parse(window, CultureInfo.InvariantCulture);
        var message = new Message
        {
            Type = ClientMessage,
            Window = id,
            Kind = XInternAtom(connection, "WM_PROTOCOLS", false),
            Format = BitsOfEachValue,
            Value = XInternAtom(connection, "WM_DELETE_WINDOW", false),
        };
        // With an empty mask the event goes to the client that created the window.
        _ = XSendEvent(connection, id, false, 0, ref message);
        // Closing also flushes the requests that Xlib has buffered; without it the message might
        // never leave.
        _ = XCloseDisplay(connection);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XInternAtom(nint display, string name, [MarshalAs(UnmanagedType.Bool)] bool onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nuint window, [MarshalAs(UnmanagedType.Bool)] bool propagate, nint mask, ref Message message);

    /// <summary>As the library lays it out; the event that it is part of is as large as 24 long values.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 24 * 8)]
    private struct Message
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window;
        public nuint Kind;
        public int Format;
        /// <summary>
        /// The first value of the message; the rest of the 192 bytes stays zero.
        /// </summary>
        public nuint Value;
    }
}

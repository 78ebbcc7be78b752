/*
 * Answers the engine's questions about the player's system through SDL: language, theme, display,
 * clipboard, browser and text input. Values are read from SDL at each request, with defaults where
 * it gives no useful answer. Notices are handed to a DesktopNotices that this class owns and
 * disposes, and which gets ComeForward as its way to bring the window to the front.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Engine.Hosting;
using Engine.Input;
using SDL;
using Tmds.DBus.Protocol;
using static SDL.SDL3;

namespace Engine.Windowing;

/// <summary>Language, browser, clipboard and typing of the player's own system.</summary>
internal sealed unsafe class SdlDesktop : IDesktop, IClipboard, ITextInput, IDisposable
{
    private static readonly string[] SafeSchemes = [Uri.UriSchemeHttps, Uri.UriSchemeHttp, Uri.UriSchemeMailto];

    private readonly SDL_Window* _window;
    private readonly GameHost _host;
    private readonly DesktopNotices _notices;

    public SdlDesktop(SDL_Window* window, GameHost host, WindowOptions options)
    {
        _window = window;
        _host = host;
        _notices = new DesktopNotices(host, options, ComeForward, OperatingSystem.IsLinux() ? DBusAddress.Session : null);
    }

    public string Language
    {
        get
        {
            using var locales = SDL_GetPreferredLocales();
            // The first locale is the one the player prefers. The text is copied into a managed
            // string before the list is freed.
            var code = locales is { Count: > 0 } ? Marshal.PtrToStringUTF8((nint)locales[0].language) : null;
            // The language's English name, such as "German" for "de".
            return NameOf(code) ?? "English";
        }
    }

    public bool PrefersDark => SDL_GetSystemTheme() == SDL_SystemTheme.SDL_SYSTEM_THEME_DARK;

    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
            // SDL reports 0 for an unknown rate; that and anything else below 20 counts as 60.
            return mode == null || mode->refresh_rate < 20 ? 60 : mode->refresh_rate;
        }
    }

    /// <summary>
    /// A scale of 1 stands for 96 dots per inch, so 1.5 gives 144. SDL answers 0 on failure, which
    /// falls back to 96.
    /// </summary>
    public float DotsPerInch => SDL_GetWindowDisplayScale(_window) is > 0 and var scale ? scale * 96 : 96;

    string IClipboard.Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>Only addresses that a browser or mail program takes: no files and no programs.</summary>
    public bool OpenAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && SafeSchemes.Contains(uri.Scheme) && SDL_OpenURL(uri.AbsoluteUri);

    public Task<uint> ShowNotice(DesktopNotice notice) => _notices.Show(notice);

    public void WithdrawNotice(uint number) => _notices.Withdraw(number);

    public void Dispose() => _notices.Dispose();

    void ITextInput.Begin(System.Numerics.Vector2 min, System.Numerics.Vector2 size, float caret)
    {
        var density = SDL_GetWindowPixelDensity(_window);
        // Adds the height alone: min (10, 20) with size (100, 30) gives (10, 50), the upper left
        // corner of SDL's rectangle, whose y grows downwards. SDL expects window coordinates, so
        // pixels are divided by the density: at density 2, pixel 300 becomes 150.
        var corner = _host.Stage.ToPixel(min + size with { X = 0 }) / density;
        var unit = _host.Stage.PixelScale / density;
        var area = new SDL_Rect { x = (int)corner.X, y = (int)corner.Y, w = (int)(size.X * unit), h = (int)(size.Y * unit) };
        SDL_SetTextInputArea(_window, &area, (int)(caret * unit));
        SDL_StartTextInput(_window);
    }

    void ITextInput.End() => SDL_StopTextInput(_window);

    private void ComeForward()
    {
        // Restored first, since a minimised window has to be brought back before it can stand in
        // front.
        SDL_RestoreWindow(_window);
        SDL_RaiseWindow(_window);
    }

    private static string? NameOf(string? code)
    {
        try
        {
            // With predefinedOnly an unknown code throws instead of yielding a made-up culture,
            // and Language then falls back to English.
            return string.IsNullOrEmpty(code) ? null : CultureInfo.GetCultureInfo(code, predefinedOnly: true).EnglishName;
        }
        catch (CultureNotFoundException)
        {
            return null;
        }
    }
}

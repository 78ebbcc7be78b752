using System.Text.Json;
using Engine.Hosting;
using SDL;
using static SDL.SDL3;

namespace Engine.Windowing;

/// <summary>Where the window stood when the game was closed.</summary>
/// <param name="X">From the left edge of all screens.</param>
/// <param name="Y">From their upper edge.</param>
/// <param name="Width">Without a frame.</param>
/// <param name="Height">Without a title bar.</param>
/// <param name="Maximised">The place is then the one to which the window returns.</param>
/// <param name="FullScreen">As <paramref name="Maximised"/>; both may be so, one after the other.</param>
internal sealed record WindowPlacement(int X, int Y, int Width, int Height, bool Maximised, bool FullScreen = false)
{
    private const string FileName = "window.json";
    private const float ShareOfScreen = 0.85f;

    /// <summary>Room above a window that had to be moved; how high its title bar is, is only known when it is open.</summary>
    private const int TitleBar = 40;

    /// <summary>The place that the player left; at first one of the given shape in the middle of the screen.</summary>
    public static WindowPlacement Find(string folder, float shape) =>
        Choose(Read(Path.Combine(folder, FileName)), Screens(), shape);

    /// <summary>The remembered place. What is not wholly seen there moves into the screen, and shrinks where that is too small.</summary>
    /// <param name="remembered">Null at the first start.</param>
    /// <param name="screens">The free room on each, the main one first.</param>
    /// <param name="shape">Of a first window.</param>
    public static WindowPlacement Choose(WindowPlacement? remembered, IReadOnlyList<SDL_Rect> screens, float shape) =>
        remembered is { Width: > 0, Height: > 0 } && screens.Count > 0
            ? remembered.MovedInto(screens.MaxBy(remembered.ShareOn))
            : First(screens.Count > 0 ? screens[0] : new SDL_Rect { w = 1280, h = 800 }, shape);

    /// <summary>Where the window stands; minimised, maximised or in full screen, where it stood before.</summary>
    public static unsafe WindowPlacement Of(SDL_Window* window, WindowPlacement former)
    {
        var flags = SDL_GetWindowFlags(window);
        if ((flags & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            return former;
        if ((flags & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0)
            return former with { FullScreen = true };
        if ((flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0)
            return former with { Maximised = true, FullScreen = false };

        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        return new WindowPlacement(x, y, width, height, Maximised: false);
    }

    /// <summary>What the window covers when it opens: all of the screen that it will fill, so that nobody sees it grow.</summary>
    public unsafe SDL_Rect FirstRoom()
    {
        var room = new SDL_Rect { x = X, y = Y, w = Width, h = Height };
        if (FullScreen)
            SDL_GetDisplayBounds(SDL_GetDisplayForRect(&room), &room);
        return room;
    }

    public void Write(string folder)
    {
        try
        {
            SafeFile.WriteAllText(Path.Combine(folder, FileName), JsonSerializer.Serialize(this));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            GameHost.Current?.Errors.Log($"The window's place cannot be remembered: {exception.Message}");
        }
    }

    private static WindowPlacement? Read(string path)
    {
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<WindowPlacement>(File.ReadAllText(path)) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            return null;
        }
    }

    private static WindowPlacement First(SDL_Rect room, float shape)
    {
        var height = (int)Math.Min(room.h * ShareOfScreen, room.w * ShareOfScreen / shape);
        var width = (int)MathF.Round(height * shape);
        return new WindowPlacement(room.x + (room.w - width) / 2, room.y + (room.h - height) / 2, width, height, Maximised: false);
    }

    /// <summary>How much of the window lies on a screen, in pixels.</summary>
    private double ShareOn(SDL_Rect screen)
    {
        var width = Math.Min((double)X + Width, screen.x + screen.w) - Math.Max(X, screen.x);
        var height = Math.Min((double)Y + Height, screen.y + screen.h) - Math.Max(Y, screen.y);
        return Math.Max(0, width) * Math.Max(0, height);
    }

    private WindowPlacement MovedInto(SDL_Rect screen)
    {
        if (ShareOn(screen) >= (double)Width * Height)
            return this;

        var scale = Math.Min(1, Math.Min((float)screen.w / Width, (float)(screen.h - TitleBar) / Height));
        var (width, height) = ((int)(Width * scale), (int)(Height * scale));
        return this with
        {
            X = Math.Clamp(X, screen.x, screen.x + screen.w - width),
            Y = Math.Clamp(Y, screen.y + TitleBar, screen.y + screen.h - height),
            Width = width,
            Height = height,
        };
    }

    private static unsafe List<SDL_Rect> Screens()
    {
        var screens = new List<SDL_Rect>();
        var main = SDL_GetPrimaryDisplay();
        using var displays = SDL_GetDisplays();
        for (var i = 0; displays != null && i < displays.Count; i++)
        {
            SDL_Rect room;
            if (SDL_GetDisplayUsableBounds(displays[i], &room))
                screens.Insert(displays[i] == main ? 0 : screens.Count, room);
        }

        return screens;
    }
}

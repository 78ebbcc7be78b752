using System.Text.Json;
using Engine.Hosting;
using SDL;
using static SDL.SDL3;

namespace Engine.Windowing;

/// <summary>Where the window stood when the game was closed.</summary>
internal sealed record WindowPlacement(int X, int Y, int Width, int Height, bool Maximised)
{
    private const string FileName = "window.json";
    private const float ShareOfScreen = 0.9f;
    private const int LeastVisible = 80;

    /// <summary>The remembered place, when it still lies on a screen; else upright, as high as most of the screen.</summary>
    public static WindowPlacement Find(string folder, float shape)
    {
        var remembered = Read(Path.Combine(folder, FileName));
        return remembered != null && Screens().Any(remembered.ShowsOn) ? remembered : First(shape);
    }

    public static unsafe WindowPlacement Of(SDL_Window* window, WindowPlacement former)
    {
        var flags = SDL_GetWindowFlags(window);
        if ((flags & (SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)) != 0)
            return former with { Maximised = true };
        if ((flags & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            return former;

        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        return new WindowPlacement(x, y, width, height, Maximised: false);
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

    private static unsafe WindowPlacement First(float shape)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room))
            room = new SDL_Rect { w = 1280, h = 800 };
        var height = (int)(room.h * ShareOfScreen);
        var width = Math.Min(room.w, (int)MathF.Round(height * shape));
        return new WindowPlacement(room.x + (room.w - width) / 2, room.y + (room.h - height) / 2, width, height, Maximised: false);
    }

    /// <summary>Enough of the title bar can be seen to move the window.</summary>
    private bool ShowsOn(SDL_Rect screen) =>
        Width > 0 && Height > 0 && Width <= screen.w * 2 && Height <= screen.h * 2 &&
        X + Width - LeastVisible >= screen.x && X + LeastVisible <= screen.x + screen.w &&
        Y >= screen.y && Y + LeastVisible <= screen.y + screen.h;

    private static unsafe List<SDL_Rect> Screens()
    {
        var screens = new List<SDL_Rect>();
        using var displays = SDL_GetDisplays();
        for (var i = 0; displays != null && i < displays.Count; i++)
        {
            SDL_Rect room;
            if (SDL_GetDisplayUsableBounds(displays[i], &room))
                screens.Add(room);
        }

        return screens;
    }
}

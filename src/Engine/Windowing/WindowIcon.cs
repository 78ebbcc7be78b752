/*
 * Draws the icon file into a square bitmap in memory and hands it to SDL as the window's icon;
 * failures to read it are logged and the game goes on.
 */
using Engine.Drawing;
using Engine.Hosting;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Windowing;

internal static unsafe class WindowIcon
{
    private const int Side = 128;

    /// <summary>A picture that cannot be read leaves the system's own icon.</summary>
    public static void Set(SDL_Window* window, string path)
    {
        try
        {
            using var bitmap = new SKBitmap(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            using var canvas = new SKCanvas(bitmap);
            Sprite.Load(path).Draw(canvas, SKRect.Create(Side, Side), SKColors.White, 1);
            // The surface borrows the bitmap's pixels without copying them, so the bitmap must
            // outlive it; the using declarations release it after SDL_DestroySurface.
            var icon = SDL_CreateSurfaceFrom(Side, Side, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, bitmap.GetPixels(), bitmap.RowBytes);
            SDL_SetWindowIcon(window, icon);
            SDL_DestroySurface(icon);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException)
        {
            GameHost.Current?.Errors.Log($"The window's icon cannot be read: {exception.Message}");
        }
    }
}

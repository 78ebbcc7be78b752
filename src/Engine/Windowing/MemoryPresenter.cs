/*
 * Copies the pixels of the renderer's surface into a streaming texture and lets an SDL renderer
 * put that into the window. Present takes the pixels, Upload sends the changed part or the whole
 * picture, and MakeTexture replaces the texture when the picture's size changes.
 */
using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Windowing;

/// <summary>Shows a picture that was drawn in memory, where OpenGL cannot be had.</summary>
internal sealed unsafe class MemoryPresenter : IPresenter
{
    private readonly SDL_Renderer* _output;
    private SDL_Texture* _texture;
    private SKSizeI _size;
    /// <summary>
    /// The renderer's DrawCount at the last upload, by which Upload notices drawings it has missed.
    /// </summary>
    private long _shown;

    private MemoryPresenter(SDL_Renderer* output) => _output = output;

    public string Name => "memory";

    public static MemoryPresenter? TryCreate(SDL_Window* window)
    {
        var output = SDL_CreateRenderer(window, (byte*)null);
        return output == null ? null : new MemoryPresenter(output);
    }

    public void WaitForDisplay(bool wait) => SDL_SetRenderVSync(_output, wait ? 1 : 0);

    public bool Present(Renderer renderer, int width, int height)
    {
        // Without readable pixels there is nothing to show, but nothing is lost either, so the
        // answer is true.
        if (renderer.Surface?.PeekPixels() is not { } pixels)
            return true;

        using (pixels)
            if (!Upload(renderer, pixels))
                return false;

        SDL_RenderClear(_output);
        SDL_RenderTexture(_output, _texture, null, null);
        return SDL_RenderPresent(_output);
    }

    /// <summary>
    /// Destroying the SDL renderer frees its textures too.
    /// </summary>
    public void Dispose() => SDL_DestroyRenderer(_output);

    private bool Upload(Renderer renderer, SKPixmap pixels)
    {
        // ChangedArea is enough for one new drawing. With _shown at 7, a DrawCount of 8 sends that
        // area, while 9 means a skipped drawing and sends everything. This is settled before
        // MakeTexture overwrites _size.
        var whole = _size != pixels.Info.Size || renderer.DrawCount > _shown + 1;
        if (_size != pixels.Info.Size)
            MakeTexture(pixels.Info.Size);
        if (_texture == null)
            return false;

        var area = whole ? new SKRectI(0, 0, _size.Width, _size.Height) : renderer.ChangedArea;
        var place = new SDL_Rect { x = area.Left, y = area.Top, w = area.Width, h = area.Height };
        _shown = renderer.DrawCount;
        // The pointer starts at the area's upper left pixel, but the stride stays that of the full
        // picture.
        return SDL_UpdateTexture(_texture, &place, pixels.GetPixels(area.Left, area.Top), pixels.RowBytes);
    }

    private void MakeTexture(SKSizeI size)
    {
        if (_texture != null)
            SDL_DestroyTexture(_texture);
        // SDL names the packed 32-bit value, Skia the order of bytes: on a little-endian machine
        // ARGB8888 lies in memory as B, G, R, A.
        var format = SKImageInfo.PlatformColorType == SKColorType.Bgra8888
            ? SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888
            : SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888;
        _texture = SDL_CreateTexture(_output, format, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, size.Width, size.Height);
        if (_texture != null)
            SDL_SetTextureBlendMode(_texture, SDL_BlendMode.SDL_BLENDMODE_NONE);
        _size = size;
    }
}

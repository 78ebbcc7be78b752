using System.Collections.Concurrent;
using Engine.Timing;
using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>
/// Surfaces of the window's size for the first who need one: the system takes a frame or two to hand out fresh memory of
/// that size, so a worker asks for it while the game starts.
/// </summary>
internal sealed class SpareSurfaces
{
    private const int Count = 2;

    private readonly ConcurrentBag<SKSurface> _ready = [];

    public void Prepare(SKImageInfo size) => Workers.Run(() =>
    {
        for (var i = 0; i < Count; i++)
        {
            var surface = SKSurface.Create(size);
            surface.Canvas.Clear(SKColors.Black);
            _ready.Add(surface);
        }
    });

    /// <summary>Null where none is ready in that size.</summary>
    public SKSurface? Take(SKSizeI size)
    {
        while (_ready.TryTake(out var surface))
        {
            if (surface.Canvas.DeviceClipBounds.Size == size)
                return surface;
            surface.Dispose();
        }

        return null;
    }
}

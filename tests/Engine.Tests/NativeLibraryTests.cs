/*
 * Draws on a small in-memory surface and reads a pixel back, which fails if SkiaSharp cannot load
 * its native library.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class NativeLibraryTests
{
    [Fact]
    public void A_surface_in_memory_can_be_drawn_on()
    {
        using var surface = SKSurface.Create(new SKImageInfo(4, 4));
        surface.Canvas.Clear(SKColors.Red);
        using var picture = surface.Snapshot();
        using var pixels = picture.PeekPixels();

        Assert.Equal(SKColors.Red, pixels.GetPixelColor(2, 2));
    }
}

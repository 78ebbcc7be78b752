using Engine.Drawing.Rendering;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Paints pictures in memory; large ones on all cores.</summary>
public static class Picture
{
    /// <summary>Runs on any thread.</summary>
    public static SKImage Paint(int width, int height, Action<SKCanvas> painter)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        new Bands().Draw(surface, new SKRectI(0, 0, width, height), painter);
        return surface.Snapshot();
    }
}

using Engine.Drawing.Rendering;
using SkiaSharp;

namespace Engine.Drawing;

public static class Picture
{
    /// <summary>In pixels. A small file may hold a picture that takes more memory than the machine has.</summary>
    private const int LargestSide = 2048;

    /// <summary>Looks at the head of an encoded picture; nothing is decoded yet.</summary>
    /// <exception cref="InvalidDataException">This is no picture, or one of a size that nobody shows.</exception>
    public static SKCodec Open(SKData data)
    {
        var codec = SKCodec.Create(data);
        if (codec is { Info: { Width: <= LargestSide, Height: <= LargestSide } })
            return codec;

        codec?.Dispose();
        throw new InvalidDataException("This is no picture that can be shown.");
    }

    /// <summary>Large ones on all cores. Runs on any thread.</summary>
    public static SKImage Paint(int width, int height, Action<SKCanvas> painter)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        new Bands().Draw(surface, new SKRectI(0, 0, width, height), painter);
        return surface.Snapshot();
    }
}

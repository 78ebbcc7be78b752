namespace Engine.Drawing;

/// <summary>
/// Tells the collector of pixels that it cannot see. Held beside a picture and dropped with it: without this, pictures
/// that nobody shows any more would pile up.
/// </summary>
internal sealed class PixelMemory
{
    private readonly long _bytes;

    public PixelMemory(int width, int height)
    {
        _bytes = Math.Max(1, 4L * width * height);
        GC.AddMemoryPressure(_bytes);
    }

    ~PixelMemory() => GC.RemoveMemoryPressure(_bytes);
}

namespace Engine.Drawing;

/// <summary>
/// Tells the collector of pixels that it cannot see. Held beside a picture and dropped with it: without this, pictures
/// that nobody shows any more would pile up.
/// </summary>
internal sealed class PixelMemory
{
    /// <summary>Bytes of new pictures that are worth a collection. It costs the game a moment, so it waits until nothing moves.</summary>
    private const long Step = 200 << 20;

    /// <summary>With so many bytes of new pictures the collection does not wait any longer.</summary>
    private const long Most = 2 * Step;

    private static long _alive;
    private static long _kept;

    private readonly long _bytes;

    public PixelMemory(int width, int height)
    {
        _bytes = 4L * width * height;
        if (Interlocked.Add(ref _alive, _bytes) >= Interlocked.Read(ref _kept) + Most)
            Collect();
    }

    ~PixelMemory()
    {
        var alive = Interlocked.Add(ref _alive, -_bytes);
        Interlocked.Exchange(ref _kept, Math.Min(Interlocked.Read(ref _kept), alive));
    }

    /// <summary>To be called while nothing moves. Answers whether there was enough to collect.</summary>
    public static bool CollectIfWorthwhile()
    {
        if (Interlocked.Read(ref _alive) < Interlocked.Read(ref _kept) + Step)
            return false;

        Collect();
        return true;
    }

    private static void Collect()
    {
        Interlocked.Exchange(ref _kept, Interlocked.Read(ref _alive));
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }
}

namespace Engine.Drawing;

/// <summary>
/// Tells the collector of pixels that it cannot see. Held beside a picture and dropped with it: without this, pictures
/// that nobody shows any more would pile up.
/// </summary>
internal sealed class PixelMemory
{
    /// <summary>Between two collections for the sake of pictures; each costs the game a moment.</summary>
    private const long Step = 200 << 20;

    private static long _alive;
    private static long _next = Step;

    private readonly long _bytes;

    public PixelMemory(int width, int height)
    {
        _bytes = 4L * width * height;
        var alive = Interlocked.Add(ref _alive, _bytes);
        if (alive < Interlocked.Read(ref _next))
            return;

        Interlocked.Exchange(ref _next, alive + Step);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    ~PixelMemory()
    {
        var alive = Interlocked.Add(ref _alive, -_bytes);
        Interlocked.Exchange(ref _next, Math.Min(Interlocked.Read(ref _next), alive + Step));
    }
}

using Engine.Drawing;

namespace Engine.Hosting;

/// <summary>
/// Memory that nobody uses any more is collected while nothing moves: the moment that it takes is then not missing when a
/// screen opens.
/// </summary>
internal sealed class Cleaning
{
    /// <summary>Bytes allocated since the last cleaning; fewer are not worth another one.</summary>
    private const long Worthwhile = 2 << 20;

    private long _cleanedAt;

    /// <summary>To be called while the game rests.</summary>
    public void Step()
    {
        if (GC.GetTotalAllocatedBytes() - _cleanedAt < Worthwhile)
            return;

        if (!PixelMemory.CollectIfWorthwhile())
            GC.Collect(1, GCCollectionMode.Forced, blocking: true);
        _cleanedAt = GC.GetTotalAllocatedBytes();
    }
}

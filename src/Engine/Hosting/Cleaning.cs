using Engine.Drawing;

namespace Engine.Hosting;

/// <summary>
/// Memory that nobody uses any more is collected while nothing moves: the moment that it takes is then not missing when a
/// screen opens.
/// </summary>
internal sealed class Cleaning
{
    /// <summary>After so many frames without a change nothing is about to move either.</summary>
    private const int Rest = 10;

    /// <summary>Less is not worth the trouble.</summary>
    private const long Worthwhile = 2 << 20;

    private int _restingFrames;
    private long _cleanedAt;

    public void Step(bool isResting)
    {
        _restingFrames = isResting ? _restingFrames + 1 : 0;
        if (_restingFrames < Rest || GC.GetTotalAllocatedBytes() - _cleanedAt < Worthwhile)
            return;

        if (!PixelMemory.CollectIfWorthwhile())
            GC.Collect(1, GCCollectionMode.Forced, blocking: true);
        _cleanedAt = GC.GetTotalAllocatedBytes();
    }
}

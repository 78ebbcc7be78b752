using System.Runtime;

namespace Engine.Hosting;

/// <summary>
/// Collecting memory would hold up the start several times and find little. It waits until the game has come to rest for the
/// first time, or has used much more than a start does.
/// </summary>
public static class MemoryAtStart
{
    private const long Enough = 200 << 20;

    /// <summary>To be called before anything else.</summary>
    public static void Begin()
    {
        try
        {
            GC.TryStartNoGCRegion(Enough);
        }
        catch (ArgumentOutOfRangeException)
        {
            // A machine without that much collects as usual.
        }
    }

    /// <summary>From now on memory is cleaned up beside the game, not in its way.</summary>
    internal static void End()
    {
        if (GCSettings.LatencyMode == GCLatencyMode.SustainedLowLatency)
            return;

        try
        {
            if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion)
                GC.EndNoGCRegion();
            GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        }
        catch (InvalidOperationException)
        {
            // The runtime has collected by itself just now, which ends the setting too.
        }
    }
}

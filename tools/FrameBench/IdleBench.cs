/*
 * Lets a finished board settle for two seconds, steps it 60 times and reports how far the layout,
 * draw and allocation counters rose, where a single one is already too many.
 */
namespace FrameBench;

/// <summary>A second in which nothing happens.</summary>
internal static class IdleBench
{
    public static IEnumerable<Figure> Run()
    {
        using var board = new Board();
        board.Game.Advance(2);
        var host = board.Game.Host;
        var (layouts, draws, bytes) = (host.Layout.LayoutCount, host.Renderer.DrawCount, GC.GetAllocatedBytesForCurrentThread());
        for (var frame = 0; frame < 60; frame++)
            board.Game.Step();

        // Read before the first figure is made, because the figures and their texts allocate too.
        var allocated = GC.GetAllocatedBytesForCurrentThread() - bytes;
        yield return new Figure("an idle second: layouts", host.Layout.LayoutCount - layouts, 0, "");
        yield return new Figure("an idle second: redraws", host.Renderer.DrawCount - draws, 0, "");
        yield return new Figure("an idle second: bytes allocated", allocated, 0, "bytes");
    }
}

/*
 * Measures what a board costs while nobody touches it, in layouts, draws and allocated bytes for
 * each second.
 */
using Numora.Board;
using Numora.Play.Series;
using Tolvane.Screens;

namespace Numora.Tests.Screens;

public sealed class IdleTests : RunningGame
{
    /// <summary>What the managers note once a second.</summary>
    private const long FewBytes = 1000;

    [Fact]
    public void A_board_at_which_the_player_only_looks_costs_nothing()
    {
        ScreenManager.OpenScreen<ModeGameplayScreen>(new ModeGameplayScreenData(5, LevelMode.Relax, isRestart: false));
        // The screen opens over several frames, and both its board and its intro must be ready
        // before measuring makes sense.
        Game.AdvanceUntil(() => ScreenManager.GetTopScreen() is ModeGameplayScreen { Board: not null, IsIntroCompleted: true });
        Advance(5);

        // Work on other threads may still end in one second or another.
        var seconds = Enumerable.Range(0, 10).Select(_ => CostOfSecond()).ToList();
        // One quiet second out of ten is enough. A cost that comes back every second would show in
        // all of them and fail the test.
        Assert.Contains(seconds, cost => cost is { Layouts: 0, Draws: 0, Bytes: < FewBytes });
    }

    /// <summary>
    /// Runs sixty frames as one second and returns how far each counter has moved. The bytes are
    /// those of this thread only, so allocations of workers do not count.
    /// </summary>
    private (long Layouts, long Draws, long Bytes) CostOfSecond()
    {
        var host = Game.Host;
        var (layouts, draws, bytes) = (host.Layout.LayoutCount, host.Renderer.DrawCount, GC.GetAllocatedBytesForCurrentThread());
        for (var frame = 0; frame < 60; frame++)
            Game.Step();
        return (host.Layout.LayoutCount - layouts, host.Renderer.DrawCount - draws, GC.GetAllocatedBytesForCurrentThread() - bytes);
    }
}

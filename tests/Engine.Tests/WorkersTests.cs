/*
 * Checks that a job given to Workers stays under way until the game has its result, and that
 * failures reach whoever awaits it.
 */
using Engine.Hosting.Headless;
using Engine.Timing;
using Tests.Shared;

namespace Engine.Tests;

public sealed class WorkersTests : GameTest
{
    [Fact]
    public void Work_is_under_way_until_the_game_has_been_told_of_its_end()
    {
        var told = 0;
        for (var round = 1; round <= 500; round++)
        {
            Ask();
            // One step after this wait must deliver the result; a gap between finishing and
            // handing over would show up only now and then, hence 500 rounds.
            HeadlessGame.AwaitWorkers();
            Game.Step();
            Assert.Equal(round, told);
        }

        async void Ask() => told += await Workers.Run(() => 1);
    }

    [Fact]
    public async Task What_fails_or_is_cancelled_on_a_worker_does_so_for_who_awaits_it()
    {
        var failing = Workers.Run(() => throw new InvalidDataException());
        var cancelled = Workers.Run(() => Task.FromCanceled(new CancellationToken(canceled: true)));
        HeadlessGame.AwaitWorkers();

        Assert.False(Workers.AreBusy);
        await Assert.ThrowsAsync<InvalidDataException>(() => failing);
        await Assert.ThrowsAsync<TaskCanceledException>(() => cancelled);
    }
}

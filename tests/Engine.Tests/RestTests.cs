/*
 * Checks how long the host may sleep between frames, and that work from another thread wakes it.
 * Rest gives the time until something is due: it shrinks for a pending delay and is 0 while a
 * tween runs.
 */
using System.Collections;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Tests.Shared;

namespace Engine.Tests;

public sealed class RestTests : GameTest
{
    [Fact]
    public void The_game_sleeps_until_something_is_due()
    {
        var node = new Node("Part", Game.Host.Stage.AddScene("Scene").Node);
        Game.Advance(1);
        var longest = Game.Host.Rest;
        Assert.InRange(longest, 0.5, 1);

        // A delay shorter than the longest rest has to shorten the rest to its own length.
        var wait = Delay.Seconds((float)longest / 2, TestContext.Current.CancellationToken);
        Assert.Equal(longest / 2, Game.Host.Rest, 0.001);
        Game.Finish(wait);

        var steps = new Node("Steps", node).Add<Waiting>();
        var pause = steps.StartRoutine(Waiting.For(5));
        Game.Advance(1);
        // The wait of 5 has now had 1 + 3.8 = 4.8 and must still run; another 0.3 takes it past
        // its end.
        Game.AdvanceSleeping(3.8);
        Assert.True(pause.IsRunning);
        Assert.InRange(Game.AdvanceSleeping(0.3), 1, 20);
        Assert.False(pause.IsRunning);

        var movement = Tween.Scale(node.Rect, 2, 3);
        Assert.Equal(0, Game.Host.Rest);
        Game.Finish(movement.AsTask());
        Game.Advance(1);
        Assert.Equal(longest, Game.Host.Rest);
    }

    [Fact]
    public void Another_thread_wakes_it()
    {
        using var called = new ManualResetEventSlim();
        Game.Host.Called += called.Set;
        // Posting from the game's own thread needs no wake-up, so the event must stay unset until
        // a worker posts.
        Game.Host.MainThread.Post(_ => { }, null);
        Assert.False(called.IsSet);

        Game.Finish(Workers.Run(() => Game.Host.MainThread.Post(_ => { }, null)));
        Assert.True(called.IsSet);
    }

    private sealed class Waiting : Component
    {
        public static IEnumerator For(float seconds)
        {
            yield return Wait.Seconds(seconds);
        }
    }
}

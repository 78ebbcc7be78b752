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
        Assert.InRange(longest, 0.05, GameClock.LongestStep);

        var wait = Delay.Seconds((float)longest / 2, TestContext.Current.CancellationToken);
        Assert.Equal(longest / 2, Game.Host.Rest, 0.001);
        Game.Finish(wait);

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
        Game.Host.MainThread.Post(_ => { }, null);
        Assert.False(called.IsSet);

        Game.Finish(Workers.Run(() => Game.Host.MainThread.Post(_ => { }, null)));
        Assert.True(called.IsSet);
    }
}

/*
 * Checks in which frame the dispatcher runs queued, delayed and repeating actions. The constructor
 * creates a dispatcher within a GameRun and steps one frame; tests then hand over actions that
 * write to _ran and step frames of chosen length. The dispatcher is reached through static
 * methods, so a new instance replaces the former for all callers.
 */
using Tolvane.Common;

namespace Tolvane.Tests.Common;

public sealed class ThreadDispatcherTests : IDisposable
{
    private readonly GameRun _game = new();
    private readonly List<string> _ran = [];

    public ThreadDispatcherTests()
    {
        ThreadDispatcher.TryCreateInstance();
        _game.Frame();
    }

    [Fact]
    public void Work_of_another_thread_runs_in_order_in_the_next_frame_and_a_failure_loses_nothing()
    {
        var thread = 0;
        var worker = new Thread(() =>
        {
            ThreadDispatcher.RunOnMainThread(() => thread = Environment.CurrentManagedThreadId);
            ThreadDispatcher.RunOnMainThread(() => throw new InvalidOperationException("one fails"));
            // Work queued by a running action waits for the next frame, even though the queue is
            // being emptied at that moment.
            ThreadDispatcher.RunOnMainThread(() => ThreadDispatcher.RunOnMainThread(() => _ran.Add("next frame")));
            ThreadDispatcher.RunOnMainThread(() => _ran.Add("this frame"));
        });
        worker.Start();
        // After the join all four actions are queued, and none may have run on the worker.
        worker.Join();
        Assert.Empty(_ran);

        var here = Environment.CurrentManagedThreadId;
        _game.Frame();
        Assert.Equal(["this frame"], _ran);
        Assert.Equal(here, thread);
        _game.Frame();
        Assert.Equal(["this frame", "next frame"], _ran);
        Assert.Equal(["one fails"], _game.Reports.Exceptions());
    }

    [Fact]
    public void A_long_frame_runs_a_repeating_action_for_each_interval()
    {
        ThreadDispatcher.InvokeOnMainThread(() => _ran.Add("once"), 0);
        ThreadDispatcher.InvokeOnMainThread(() => _ran.Add("again"), 1, 1, repeating: true);
        ThreadDispatcher.InvokeOnMainThread(() => _ran.Add("never"), -1, 1, repeating: true);
        _game.Frame();
        Assert.Equal(["once"], _ran);
        // With delay and interval of 1, the action is due at 1, 2 and 3 within these 3.2 seconds,
        // so it runs three times. A negative delay keeps an action from running at all.
        _game.Frame(3.2);
        Assert.Equal(["once", "again", "again", "again"], _ran);
    }

    [Fact]
    public void The_frame_that_starts_a_delay_does_not_count_for_it()
    {
        ThreadDispatcher.InvokeOnMainThread(() => _ran.Add("later"), 0.5f);
        // These 3 seconds do not count. After them 0.4 is short of 0.5, and 0.6 is past it.
        _game.Frame(3);
        _game.Frame(0.4);
        Assert.Empty(_ran);
        _game.Frame(0.2);
        Assert.Equal(["later"], _ran);
    }

    [Fact]
    public void A_new_dispatcher_drops_what_was_pending()
    {
        ThreadDispatcher.InvokeOnMainThread(() => _ran.Add("delayed"), 0.5f);
        // This frame starts the delay, while the next action stays queued, so both kinds of
        // pending work exist at the replacement.
        _game.Frame();
        ThreadDispatcher.RunOnMainThread(() => _ran.Add("queued"));
        var former = ThreadDispatcher.DestroyCancellationToken;

        ThreadDispatcher.TryCreateInstance();
        _game.Advance(2);

        Assert.Empty(_ran);
        Assert.True(former.IsCancellationRequested);
        Assert.False(ThreadDispatcher.DestroyCancellationToken.IsCancellationRequested);
    }

    public void Dispose() => _game.Dispose();
}

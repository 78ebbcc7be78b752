using System.Collections.Concurrent;
using Engine.Running;

namespace Engine.Timing;

/// <summary>
/// The synchronisation context of the game's thread: every await of game code goes on here, once a frame. Each run of
/// the game has its own, so that what an old run still waited for never wakes in the new one.
/// </summary>
/// <param name="called">Told on the thread that posts, when it is another one.</param>
public sealed class MainThread(Action? called = null) : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _queue = new();
    private readonly int _threadId = Environment.CurrentManagedThreadId;
    private readonly ManualResetEventSlim _posted = new();
    private volatile bool _closed;

    public bool IsCurrent => Environment.CurrentManagedThreadId == _threadId;

    public bool HasWork => !_queue.IsEmpty;

    public override void Post(SendOrPostCallback d, object? state)
    {
        if (_closed)
            return;

        _queue.Enqueue((d, state));
        _posted.Set();
        if (!IsCurrent)
            called?.Invoke();
    }

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (!IsCurrent)
            throw new InvalidOperationException("Post to the main thread; waiting for it can block both.");

        d(state);
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what was posted before the call; what that posts in turn waits for the next one.</summary>
    internal void Pump()
    {
        for (var left = _queue.Count; left > 0 && _queue.TryDequeue(out var work); left--)
        {
            try
            {
                work.Callback(work.State);
            }
            catch (Exception exception)
            {
                Guarded.Report(exception, null);
            }
        }
    }

    /// <summary>
    /// Gives workers a moment to answer: ends with the first post. Only for a scripted game, whose frames take no time.
    /// </summary>
    internal void AwaitPost(TimeSpan longest)
    {
        if (HasWork)
            return;

        _posted.Reset();
        if (!HasWork)
            _posted.Wait(longest);
    }

    internal void Close()
    {
        _closed = true;
        _queue.Clear();
    }
}

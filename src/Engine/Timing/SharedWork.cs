using System.Runtime.ExceptionServices;

namespace Engine.Timing;

/// <summary>
/// Work that this thread does together with whoever has time. It never waits for a helper who has not come yet: while the
/// game starts, all of them are busy for long.
/// </summary>
internal sealed class SharedWork<T>(T[] many, Action<T> work) : IThreadPoolWorkItem
{
    private readonly ManualResetEventSlim _done = new(many.Length == 0);
    private int _next = -1;
    private int _left = many.Length;
    private Exception? _failure;

    public void CallHelpers(int most)
    {
        for (var i = Math.Min(most, many.Length - 1); i > 0; i--)
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    /// <summary>Returns when all is done; throws the first failure then.</summary>
    public void Finish()
    {
        Execute();
        _done.Wait();
        if (_failure != null)
            ExceptionDispatchInfo.Throw(_failure);
    }

    public void Execute()
    {
        for (var i = Interlocked.Increment(ref _next); i < many.Length; i = Interlocked.Increment(ref _next))
        {
            try
            {
                work(many[i]);
            }
            catch (Exception exception)
            {
                Interlocked.CompareExchange(ref _failure, exception, null);
            }

            if (Interlocked.Decrement(ref _left) == 0)
                _done.Set();
        }
    }
}

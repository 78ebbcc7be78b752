#pragma warning disable RS0030 // the one place that starts work on other threads, for all others

namespace Engine.Timing;

/// <summary>
/// Work on other threads. All of it begins here, so that a scripted game knows whether there is anything to wait for.
/// </summary>
public static class Workers
{
    private static int _underWay;

    /// <summary>Something is under way, or has ended without everybody who awaits it having been told.</summary>
    public static bool AreBusy => Volatile.Read(ref _underWay) > 0;

    public static Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    public static Task<T> Run<T>(Func<T> work) => Follow(Task.Run(work));

    /// <summary>Begins on another thread, and is under way until the task that it gives is over.</summary>
    public static Task Run(Func<Task> work) => Run(async () =>
    {
        await work().ConfigureAwait(false);
        return true;
    });

    /// <inheritdoc cref="Run(Func{Task})"/>
    public static Task<T> Run<T>(Func<Task<T>> work) => Follow(Task.Run(work));

    /// <summary>Does the work for each of them on all cores, this thread included, and returns when everything is done.</summary>
    public static void Share<T>(IEnumerable<T> many, Action<T> work)
    {
        var shared = new SharedWork<T>([.. many], work);
        shared.CallHelpers(Environment.ProcessorCount - 1);
        shared.Finish();
    }

    private static Task<T> Follow<T>(Task<T> work)
    {
        var answer = new TaskCompletionSource<T>();
        Interlocked.Increment(ref _underWay);
        work.ContinueWith(
            done =>
            {
                // Whoever awaits the answer is woken within this call: only then is the work no longer under way.
                answer.SetFromTask(done);
                Interlocked.Decrement(ref _underWay);
            },
            CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return answer.Task;
    }
}

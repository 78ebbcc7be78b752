/*
 * Turns waits into tasks that are completed by polling. Each wait becomes a Timer holding a
 * condition, and Step asks every one of them, completes those that are over and then drops them
 * from the list. A due moment is fixed when the wait begins, against the clock's own running
 * total, so Step has to come after the clock has advanced for the frame. Left and WantsFrame tell
 * how soon the next Step is needed.
 */
namespace Engine.Timing;

/// <summary>The waits behind <see cref="Delay"/>, looked at once a frame.</summary>
internal sealed class FrameTimers(GameClock clock)
{
    private const double Tolerance = 0.00001;

    private readonly List<Timer> _timers = [];

    /// <summary>Somebody waits for nothing but the next frame.</summary>
    public bool WantsFrame => _timers.Exists(static timer => timer.WantsFrame);

    /// <summary>Seconds until the first has to be looked at; infinite without any.</summary>
    public double Left
    {
        get
        {
            var left = double.PositiveInfinity;
            // A wait that cannot tell its end, such as a condition, counts as GameClock.Soon, 0.09
            // seconds.
            foreach (var timer in _timers)
                left = Math.Min(left, timer.Left?.Invoke() ?? GameClock.Soon);
            return left;
        }
    }

    public Task Frame(CancellationToken token)
    {
        // Begun in frame 7, it ends with the first Step that sees frame 8 or later.
        var due = clock.FrameCount + 1;
        return Add(() => clock.FrameCount >= due, token, wantsFrame: true);
    }

    public Task Scaled(float seconds, CancellationToken token)
    {
        var due = clock.Time + seconds;
        // Game seconds are turned back into unscaled ones for Left: 3 left at scale 0.5 are 6.
        return Add(() => clock.Time >= due - Tolerance, token, () => (due - clock.Time) / clock.Scale);
    }

    public Task Unscaled(float seconds, CancellationToken token)
    {
        var due = clock.Unscaled + seconds;
        return Add(() => clock.Unscaled >= due - Tolerance, token, () => due - clock.Unscaled);
    }

    public Task Real(float seconds, CancellationToken token)
    {
        var due = clock.Realtime + seconds;
        return Add(() => clock.Realtime >= due - Tolerance, token, () => due - clock.Realtime);
    }

    public Task Until(Func<bool> condition, CancellationToken token) => Add(condition, token);

    public void Step()
    {
        if (_timers.Count == 0)
            return;

        // By index, since a condition may start another wait while the list is walked; foreach
        // would throw then.
        for (var i = 0; i < _timers.Count; i++)
            _timers[i].Look();
        _timers.RemoveAll(timer => timer.Completion.Task.IsCompleted);
    }

    public void CancelAll()
    {
        var pending = _timers.ToArray();
        _timers.Clear();
        foreach (var timer in pending)
            timer.Completion.TrySetCanceled();
    }

    private Task Add(Func<bool> isOver, CancellationToken token, Func<double>? left = null, bool wantsFrame = false)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);

        var timer = new Timer(isOver, token, left, wantsFrame);
        _timers.Add(timer);
        return timer.Completion.Task;
    }

    private sealed record Timer(Func<bool> IsOver, CancellationToken Token, Func<double>? Left, bool WantsFrame)
    {
        /// <summary>
        /// Awaiting code must not run inside Step or CancelAll, in the middle of their loops.
        /// </summary>
        public TaskCompletionSource Completion { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public void Look()
        {
            try
            {
                // Cancellation is noticed here, at the next look, and wins over a condition that
                // holds in the same frame.
                if (Token.IsCancellationRequested)
                    Completion.TrySetCanceled(Token);
                else if (IsOver())
                    Completion.TrySetResult();
            }
            catch (Exception exception)
            {
                Completion.TrySetException(exception);
            }
        }
    }
}

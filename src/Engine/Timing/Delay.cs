using Engine.Running;

namespace Engine.Timing;

/// <summary>
/// Awaitable waits of the frame loop. They end with the run of the game that started them: a cancelled token, or a
/// restart, cancels the task.
/// </summary>
public static class Delay
{
    /// <summary>The next turn of the frame loop.</summary>
    public static Task Frame(CancellationToken token = default) => Timers.Frame(token);

    /// <summary>Scaled game seconds, counted in frames.</summary>
    public static Task Seconds(float seconds, CancellationToken token = default) => Timers.Scaled(seconds, token);

    /// <summary>Game seconds without the time scale; stands still while the game is paused.</summary>
    public static Task Unscaled(float seconds, CancellationToken token = default) => Timers.Unscaled(seconds, token);

    /// <summary>Real time by the clock, pauses included.</summary>
    public static Task Real(float seconds, CancellationToken token = default) => Timers.Real(seconds, token);

    /// <summary>Until the condition holds, tested once a frame.</summary>
    public static Task Until(Func<bool> condition, CancellationToken token = default) => Timers.Until(condition, token);

    private static FrameTimers Timers => Part<FrameTimers>.Require();
}

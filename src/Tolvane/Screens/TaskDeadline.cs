using Engine.Hosting;
using Engine.Timing;

namespace Tolvane.Screens;

internal static class TaskDeadline
{
    /// <summary>Ends with the task, whatever its outcome, or after that many real seconds. Looked at once a frame.</summary>
    public static Task EndOrDeadline(this Task task, float seconds = float.PositiveInfinity)
    {
        var clock = GameHost.Require().Clock;
        var due = clock.Realtime + seconds;
        return task.IsCompleted ? Task.CompletedTask : Delay.Until(() => task.IsCompleted || clock.Realtime >= due);
    }
}

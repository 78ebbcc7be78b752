/*
 * Invokes the given delegate whenever a run of the step begins, and does nothing when none is set.
 */
using System.Numerics;

namespace Engine.Motion.Feedbacks;

/// <summary>Runs code at its time.</summary>
public sealed class CallStep : FeedbackStep
{
    public CallStep() => Duration = 0;

    public Action? Call { get; set; }

    protected internal override void Begin(Vector3 position, float intensity) => Call?.Invoke();
}

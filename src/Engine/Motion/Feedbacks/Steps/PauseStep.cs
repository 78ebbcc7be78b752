namespace Engine.Motion.Feedbacks;

/// <summary>Holds back the steps after it for its duration.</summary>
public sealed class PauseStep : FeedbackStep
{
    /// <summary>Waits for the end of everything before it first.</summary>
    public bool AfterAll { get; set; }
}

namespace Engine.Motion.Feedbacks;

/// <summary>Holds back the steps after it for its duration.</summary>
public sealed class PauseStep : FeedbackStep;

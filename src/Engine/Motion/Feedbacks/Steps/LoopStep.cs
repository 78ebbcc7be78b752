namespace Engine.Motion.Feedbacks;

/// <summary>Plays everything before it again, as often as it <see cref="FeedbackStep.Repeats"/>.</summary>
public sealed class LoopStep : FeedbackStep;

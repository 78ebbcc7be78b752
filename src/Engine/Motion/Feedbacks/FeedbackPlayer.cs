using Engine.Scene;

namespace Engine.Motion.Feedbacks;

public enum FeedbackDirection
{
    TopToBottom,
    BottomToTop,
}

/// <summary>
/// Plays an authored list of steps on a node: moves, scales, fades, sounds. Steps run side by side, each after its own
/// delay; a pause step holds back those after it. A restart while playing begins from the initial values. It ends with
/// the component: a player that is not active does not play.
/// </summary>
public sealed partial class FeedbackPlayer : Component
{
    private readonly List<FeedbackStep> _steps = [];

    public IReadOnlyList<FeedbackStep> Steps => _steps;

    /// <summary>Backwards, the last step comes first and every step runs from its end to its start.</summary>
    public FeedbackDirection Direction { get; set; }

    /// <summary>Wait before the first step.</summary>
    public float InitialDelay { get; set; }

    /// <summary>Multiplies all times.</summary>
    public float TimeMultiplier { get; set; } = 1;

    public bool Unscaled { get; set; }

    /// <summary>Plays whenever the component is enabled.</summary>
    public bool PlayOnEnable { get; set; }

    /// <summary>Adds a step; answers the player, for chains in a template.</summary>
    public FeedbackPlayer With(FeedbackStep step)
    {
        _steps.Add(step);
        return this;
    }

    /// <summary>The first step of the type, with that label if one is given.</summary>
    public T? Step<T>(string? label = null) where T : FeedbackStep =>
        _steps.OfType<T>().FirstOrDefault(step => label == null || step.Label == label);

    protected override void OnEnabled()
    {
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisabled() => Stop();
}

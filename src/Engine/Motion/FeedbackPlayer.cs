using System.Numerics;
using Engine.Scene;

namespace Engine.Motion;

public enum FeedbackDirection
{
    TopToBottom,
    BottomToTop,
}

/// <summary>
/// Plays an authored list of steps on a node: moves, scales, fades, sounds. Steps run side by side, each after its own
/// delay; a pause step holds back those after it. A restart while playing begins from the initial values.
/// </summary>
public sealed partial class FeedbackPlayer : Component
{
    private readonly List<FeedbackStep> _steps = [];

    public IReadOnlyList<FeedbackStep> Steps => _steps;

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
}

/// <summary>One step of a <see cref="FeedbackPlayer"/>. Values are read when the player starts.</summary>
public abstract class FeedbackStep
{
    public string Label { get; set; } = "";

    public bool Active { get; set; } = true;

    public float Delay { get; set; }

    public float Duration { get; set; } = 0.3f;

    /// <summary>Further runs after the first; -1 for ever.</summary>
    public int Repeats { get; set; }

    /// <summary>Per cent.</summary>
    public float Chance { get; set; } = 100;

    /// <summary>What it acts on; the player's own node when not set.</summary>
    public Node? Target { get; set; }

    /// <summary>Takes hold of the target and notes its initial values.</summary>
    protected internal virtual void Initialize(FeedbackPlayer player)
    {
    }

    /// <summary>The step begins; the position is the one handed to the player.</summary>
    protected internal virtual void Begin(Vector3 position, float intensity)
    {
    }

    /// <param name="share">0 to 1, already reversed when the player runs backwards.</param>
    protected internal virtual void Apply(float share)
    {
    }

    protected internal virtual void Stop()
    {
    }

    protected internal virtual void RestoreInitialValues()
    {
    }
}

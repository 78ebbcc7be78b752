using System.Numerics;
using Engine.Scene;

namespace Engine.Motion.Feedbacks;

/// <summary>One step of a <see cref="FeedbackPlayer"/>. Values are read when the step begins, so set them before.</summary>
public abstract class FeedbackStep
{
    public string Label { get; set; } = "";

    public bool Active { get; set; } = true;

    /// <summary>Wait from the player's start, or from the last pause.</summary>
    public float Delay { get; set; }

    public float Duration { get; set; } = 0.3f;

    /// <summary>Further runs after the first; -1 for ever.</summary>
    public int Repeats { get; set; }

    /// <summary>Per cent.</summary>
    public float Chance { get; set; } = 100;

    /// <summary>What it acts on; the player's own node when not set.</summary>
    public Node? Target { get; set; }

    /// <summary>Set while the step is part of an initialised player.</summary>
    protected FeedbackPlayer? Player { get; private set; }

    protected Node TargetNode => Target ?? Player!.Node;

    /// <summary>A later run of the same play: it starts from where the first one did.</summary>
    protected bool IsRepeat { get; private set; }

    /// <summary>While it runs, the player passes over further plays instead of beginning anew.</summary>
    protected internal virtual bool HoldsOffReplay => false;

    /// <summary>Takes hold of the target and notes its initial values.</summary>
    protected internal virtual void Initialize(FeedbackPlayer player) => Player = player;

    /// <summary>The step begins; the position is the one handed to the player.</summary>
    protected internal virtual void Begin(Vector3 position, float intensity)
    {
    }

    /// <param name="share">0 to 1, already reversed when the player runs backwards.</param>
    protected internal virtual void Apply(float share)
    {
    }

    /// <summary>The player was stopped while the step ran.</summary>
    protected internal virtual void Stop()
    {
    }

    protected internal virtual void RestoreInitialValues()
    {
    }

    internal void Begin(Vector3 position, float intensity, bool isRepeat)
    {
        IsRepeat = isRepeat;
        Begin(position, intensity);
    }
}

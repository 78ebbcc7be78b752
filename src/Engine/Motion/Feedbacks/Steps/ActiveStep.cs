/*
 * Switches its target node once per run, as the step begins, and can put back the state noted in
 * Initialize.
 */
using System.Numerics;

namespace Engine.Motion.Feedbacks;

/// <summary>Switches its target on or off.</summary>
public sealed class ActiveStep : FeedbackStep
{
    private bool _initial;

    public ActiveStep() => Duration = 0;

    public bool On { get; set; } = true;

    protected internal override void Initialize(FeedbackPlayer player)
    {
        // Has to come first: without a Target, TargetNode reads the Player that the base sets.
        base.Initialize(player);
        _initial = TargetNode.ActiveSelf;
    }

    protected internal override void Begin(Vector3 position, float intensity) => TargetNode.SetActive(On);

    protected internal override void RestoreInitialValues() => TargetNode.SetActive(_initial);
}

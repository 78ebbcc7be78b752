using System.Numerics;

namespace Engine.Motion.Feedbacks;

/// <summary>Squashes and stretches its target: what it loses in height it gains in width.</summary>
public sealed class SquashStep : FeedbackStep
{
    private Vector3 _rest;

    /// <summary>Height as a share of the height at rest, over the duration; its ends should be 1.</summary>
    public Curve Course { get; set; } = new(new CurveKey(0, 1), new CurveKey(0.3f, 0.8f), new CurveKey(0.6f, 1.1f), new CurveKey(1, 1));

    protected override void Initialize(FeedbackPlayer player)
    {
        base.Initialize(player);
        _rest = TargetNode.Rect.LocalScale;
    }

    protected override void Apply(float share)
    {
        var height = Math.Max(0.01f, Course.At(share));
        TargetNode.Rect.LocalScale = _rest * new Vector3(1 / height, height, 1);
    }

    protected override void RestoreInitialValues() => TargetNode.Rect.LocalScale = _rest;
}

/*
 * Runs the inherited number course over the target's local scale, on X, Y or both, leaving Z
 * alone.
 */
using System.Numerics;

namespace Engine.Motion.Feedbacks;

/// <summary>Scales its target, evenly or along one axis.</summary>
public sealed class ScaleStep : NumberStep
{
    public bool ScaleX { get; set; } = true;

    public bool ScaleY { get; set; } = true;

    protected override float Value
    {
        // With both axes on, X stands for both: the setter writes one value to each.
        get => ScaleX ? TargetNode.Rect.LocalScale.X : TargetNode.Rect.LocalScale.Y;
        set
        {
            var now = TargetNode.Rect.LocalScale;
            TargetNode.Rect.LocalScale = new Vector3(ScaleX ? value : now.X, ScaleY ? value : now.Y, now.Z);
        }
    }
}

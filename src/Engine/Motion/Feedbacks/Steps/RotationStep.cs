/*
 * Feeds the target's RotationZ to the inherited number course, which reads, mixes and writes it.
 */
namespace Engine.Motion.Feedbacks;

/// <summary>Turns its target; degrees, counter-clockwise.</summary>
public sealed class RotationStep : NumberStep
{
    protected override float Value
    {
        get => TargetNode.Rect.RotationZ;
        set => TargetNode.Rect.RotationZ = value;
    }
}

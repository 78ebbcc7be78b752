using System.Numerics;

namespace Engine.Motion.Feedbacks;

/// <summary>Moves the size delta of its target, for instance of a mask that opens.</summary>
public sealed class SizeStep : ValueStep<Vector2>
{
    protected override Vector2 Value
    {
        get => TargetNode.Rect.SizeDelta;
        set => TargetNode.Rect.SizeDelta = value;
    }

    protected override Vector2 Mix(Vector2 from, Vector2 to, float share) => Vector2.Lerp(from, to, share);

    protected override Vector2 Add(Vector2 value, Vector2 more) => value + more;
}

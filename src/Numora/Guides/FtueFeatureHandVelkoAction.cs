using System.Numerics;
using Tolvane.Sequences.Velko.Steps;

namespace Numora.Guides;

internal sealed class FtueFeatureHandVelkoAction : ToggleElementVelkoAction
{
    /// <summary>Below a target that lies lower the hand would leave the screen.</summary>
    private const float Room = 430;

    public FtueType FtueType { get; init; }

    /// <summary>From the target's middle to the fingertip.</summary>
    public Vector2 Offset { get; init; }

    protected override void SetPosition(VelkoActionElement element)
    {
        if (GuideTargets.Find(FtueType) is not { } target)
            return;

        var side = new Vector2(1, target.Centre.Y < Room ? -1 : 1);
        element.Node.Rect.LocalScale = new Vector3(side, 1);
        element.Node.Add(new AtTarget { Target = target, Offset = Offset * side });
    }
}

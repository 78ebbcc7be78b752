using System.Numerics;
using Engine.Hosting;
using Engine.Scene;

namespace Numora.Guides;

/// <summary>Something on the present screen that a guide can point at.</summary>
/// <param name="Node">Its place.</param>
/// <param name="Press">What a tap on it does.</param>
/// <param name="Overhang">How far it reaches below its node.</param>
internal sealed record GuideTarget(Node Node, Action Press, float Overhang = 0)
{
    public Vector2 Size => (Node.Rect.Size + new Vector2(0, Overhang)) * Scale;

    public Vector2 Centre => Node.Rect.WorldCentre.AsVector2() - new Vector2(0, Overhang * Scale / 2);

    /// <summary>Scale of what the target lies in. Its own is left out: it changes while the target breathes or is pressed.</summary>
    private float Scale => Node.Parent?.Rect is { } around ? around.LocalToWorld(Vector3.UnitX).X - around.LocalToWorld(default).X : 1;

    /// <summary>The player sees it, whole.</summary>
    public bool IsThere
    {
        get
        {
            if (!Node.Alive() || !Node.ActiveInHierarchy)
                return false;

            var (centre, half, stage) = (Centre, Size / 2, GameHost.Require().Stage.Size);
            return centre.X >= half.X && centre.Y >= half.Y && centre.X + half.X <= stage.X && centre.Y + half.Y <= stage.Y;
        }
    }
}

using System.Numerics;
using Engine.Input;
using Engine.Scene;

namespace Numora.Play.Bubbles;

/// <summary>Lets the pointer through in the corners around a ball: a cell may lie there.</summary>
internal sealed class BallShape : Component, IHitFilter
{
    public bool Catches(Vector2 point) => Node.Rect.TryWorldToLocal(point, out var local)
        && Vector2.Distance(local, Node.Rect.LocalBounds.Min + Node.Rect.Size / 2) <= Node.Rect.Width / 2;
}

using System.Numerics;
using Engine.Input;
using Engine.Scene;

namespace Engine.Widgets;

/// <summary>Lets the pointer through its node's graphics where another node lies, to what is behind.</summary>
public sealed class HitHole : Component, IHitFilter
{
    /// <summary>The node whose rectangle is open; without one there is no hole.</summary>
    public Node? Hole { get; set; }

    public bool Catches(Vector2 point) => !Hole.Alive() || !Hole.Rect.Contains(point);
}

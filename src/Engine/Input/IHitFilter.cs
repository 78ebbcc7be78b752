using System.Numerics;

namespace Engine.Input;

/// <summary>Lets the pointer through its node's graphics where it likes; children are not asked.</summary>
public interface IHitFilter
{
    /// <param name="point">A place inside the node or not, on the stage.</param>
    bool Catches(Vector2 point);
}

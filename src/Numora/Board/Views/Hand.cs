using System.Numerics;
using Engine.Hosting;

namespace Numora.Board;

/// <summary>The pointer that holds a tile.</summary>
/// <param name="PointerId">0 is the mouse or the first finger.</param>
/// <param name="IsMouse">A mouse hides little, a finger hides the tile below it.</param>
internal readonly record struct Hand(int PointerId, bool IsMouse)
{
    /// <summary>Where the pointer is; null once it is up.</summary>
    public Vector2? Position
    {
        get
        {
            foreach (var touch in GameHost.Require().Input.Touches)
                if (touch.Id == PointerId && touch.IsMouse == IsMouse)
                    return touch.Position;

            return null;
        }
    }

    /// <summary>The first finger or the mouse, for those who lift a tile without a press.</summary>
    public static Hand First => GameHost.Require().Input.Touches is [var touch, ..] ? new Hand(touch.Id, touch.IsMouse) : default;
}

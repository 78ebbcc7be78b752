using System.Numerics;
using Engine.Motion;
using Engine.Scene;

namespace Tolvane.Sequences.Hands;

/// <summary>Turns a flat picture in space: about x and y it is seen from the side.</summary>
internal static class HandPose
{
    /// <param name="hand">Turns about its pivot.</param>
    /// <param name="from">Degrees about each axis.</param>
    /// <param name="to">Degrees about each axis.</param>
    /// <param name="seconds">Length of the movement.</param>
    /// <param name="ease">The default one when not given.</param>
    public static Movement Turn(Rect2D hand, Vector3 from, Vector3 to, float seconds, Ease? ease = null) =>
        Tween.Run(hand.Node, seconds, share => Show(hand, Vector3.Lerp(from, to, share)), ease);

    public static void Show(Rect2D hand, Vector3 degrees)
    {
        hand.LocalScale = new Vector3(MathF.Cos(float.DegreesToRadians(degrees.Y)), MathF.Cos(float.DegreesToRadians(degrees.X)), 1);
        hand.RotationZ = degrees.Z;
    }
}

using Engine.Motion;
using Engine.Scene;

namespace Numora.Grants.Flights;

/// <summary>A short shake of the thing that rewards have reached.</summary>
internal static class Shake
{
    private const float Seconds = 0.3f;
    private const float Turn = 7;

    public static void Once(Node target)
    {
        if (target.Alive())
            Tween.Run(target, Seconds, share => target.Rect.RotationZ = Turn * MathF.Sin(share * 2 * MathF.Tau) * (1 - share), Ease.Linear);
    }
}

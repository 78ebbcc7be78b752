using System.Numerics;
using Engine.Hosting;
using Engine.Motion.Feedbacks;

namespace Numora.Grants.Flights;

/// <summary>
/// Sets the ends of an authored flight: an optional burst out of the start, then the way to the target, with a course of
/// its own for each axis.
/// </summary>
internal static class RewardFlight
{
    public const string Burst = "ScalingPosition";
    public const string AlongX = "PositionX";
    public const string AlongY = "PositionY";

    /// <summary>Sideways, beside the way itself.</summary>
    public const string Swing = "Swing";

    private const float Margin = 70;

    public static void Aim(FeedbackPlayer player, Vector3 start, Vector3 end, float burstRadius)
    {
        player.Node.Rect.Position = start;
        var burst = PointOnSphere() * burstRadius;
        if (player.Step<PositionStep>(Burst) is { } outwards)
            outwards.Destination = burst;
        Aim(player, AlongX, step => step.X, start.X + burst.X, end.X);
        Aim(player, AlongY, step => step.Y, start.Y + burst.Y, end.Y);
        player.Initialize();
    }

    /// <summary>A flight that swings out stays on the stage.</summary>
    /// <param name="start">From the left edge.</param>
    public static void KeepInside(FeedbackPlayer player, float start)
    {
        if (player.Step<PositionStep>(Swing)?.X is { } swing)
            swing.RemapOne = Math.Clamp(swing.RemapOne, Math.Min(0, Margin - start), Math.Max(0, GameHost.Require().Stage.Size.X - Margin - start));
    }

    private static void Aim(FeedbackPlayer player, string label, Func<PositionStep, AxisCourse?> axis, float from, float to)
    {
        var course = player.Step<PositionStep>(label) is { } step ? axis(step) : null;
        if (course == null)
            throw new InvalidOperationException($"'{player.Node.Name}' has no way to its target: {label}");

        (course.RemapZero, course.RemapOne) = (from, to);
    }

    /// <summary>Seen from the front: many bursts are short.</summary>
    private static Vector3 PointOnSphere()
    {
        var depth = Random.Shared.NextSingle() * 2 - 1;
        var (sin, cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
        return new Vector3(cos, sin, 0) * MathF.Sqrt(1 - depth * depth);
    }
}

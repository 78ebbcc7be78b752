/*
 * Builds the nodes of flying rewards, each with a picture and a player that holds its whole
 * motion. Particle and Reward differ in the component they add, but share Picture and Motion. A
 * flight bursts for 0.22 seconds, then flies for 0.55, so it lands after 0.77. No distances are
 * set here: the position steps only carry labels from RewardFlight.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;

namespace Numora.Rewards.Flights;

/// <summary>How flying rewards look and move: they spread out softly, linger, and are drawn into their counter.</summary>
internal static class FlightLayouts
{
    private const float BurstSeconds = 0.22f;
    private const float FlySeconds = 0.55f;
    private const float LandedScale = 0.6f;

    private static readonly Curve OutSoftly = new(new CurveKey(0, 0, 0, 3), new CurveKey(1, 1));
    /// <summary>
    /// Used for both the vertical way and the shrinking, so the two keep the same pace.
    /// </summary>
    private static readonly Curve Drawn = new(new CurveKey(0, 0), new CurveKey(1, 1, 2.4f, 0));

    /// <param name="art">Name of the drawing.</param>
    /// <param name="size">Canvas units.</param>
    /// <param name="isCoin">Rings when it arrives.</param>
    public static Template<FlyCollectRewardParticle> Particle(string art = "coin", float size = 72, bool isCoin = true) => new(() =>
    {
        var node = Picture(art, size);
        return node.Add(new FlyCollectRewardParticle { Player = Motion(node), IsCoin = isCoin });
    });

    /// <inheritdoc cref="Particle"/>
    public static Template<GameplayFlyingReward> Reward(string art = "coin", float size = 84, bool isCoin = true) => new(() =>
    {
        var node = Picture(art, size);
        // Get finds the Image only because Picture has added it to the node before.
        return node.Add(new GameplayFlyingReward { Player = Motion(node), Image = node.Get<Image>()!, IsCoin = isCoin });
    });

    private static Node Picture(string art, float size)
    {
        var node = new Node(art);
        node.Rect.Centre(0, 0, size, size);
        // Takes no raycasts, so a reward in flight does not catch a tap meant for what lies
        // beneath it.
        node.Add<Image>(image => (image.Sprite, image.PreserveAspect, image.RaycastTarget) = (Theme.Art(art), true, false));
        return node;
    }

    /// <summary>
    /// The first two steps start together; the other three wait for BurstSeconds and then run side
    /// by side. Scale goes from 0 to 1, then from 1 to 0.6, so the second scale step begins where
    /// the first ended.
    /// </summary>
    private static FeedbackPlayer Motion(Node node) => node.Add<FeedbackPlayer>()
        .With(new ScaleStep { Duration = BurstSeconds, RemapZero = 0, RemapOne = 1, Course = OutSoftly })
        .With(new PositionStep { Label = RewardFlight.Burst, Relative = true, Duration = BurstSeconds, Course = OutSoftly })
        .With(Along(RewardFlight.AlongX, Curve.Smooth))
        .With(Along(RewardFlight.AlongY, Drawn))
        .With(new ScaleStep { Delay = BurstSeconds, Duration = FlySeconds, RemapZero = 1, RemapOne = LandedScale, Course = Drawn });

    /// <summary>
    /// Each step moves one axis and leaves the other null. With separate curves for X and Y the
    /// path bends instead of running straight.
    /// </summary>
    private static PositionStep Along(string label, Curve course)
    {
        var axis = new AxisCourse { Course = course };
        return new PositionStep
        {
            Label = label,
            Delay = BurstSeconds,
            Duration = FlySeconds,
            X = label == RewardFlight.AlongX ? axis : null,
            Y = label == RewardFlight.AlongY ? axis : null,
        };
    }
}

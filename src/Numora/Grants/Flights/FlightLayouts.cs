using Engine.Drawing;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Grants.Flights;

internal static class FlightLayouts
{
    private const float BurstSeconds = 0.22f;
    private const float FlySeconds = 0.55f;
    private const float LandedScale = 0.6f;

    private const float SwingingSeconds = 0.62f;
    private const float AppearSeconds = 0.1f;
    private const float TailLength = 170;
    private const float TailWidth = 0.6f;

    private static readonly Curve OutSoftly = new(new CurveKey(0, 0, 0, 3), new CurveKey(1, 1));
    private static readonly Curve Drawn = new(new CurveKey(0, 0), new CurveKey(1, 1, 2.4f, 0));
    private static readonly Curve ThereAndBack = new(new CurveKey(0, 0, 0, 3.2f), new CurveKey(0.42f, 1), new CurveKey(1, 0, -0.9f, 0));

    /// <summary>One of many: they spread out softly, linger, and are drawn into their counter.</summary>
    /// <param name="art">Name of the drawing.</param>
    /// <param name="size">Canvas units.</param>
    /// <param name="isCoin">Rings when it arrives.</param>
    public static Template<FlyCollectRewardParticle> Particle(string art = "coin", float size = 72, bool isCoin = true) => new(() =>
    {
        var node = Picture(art, size).Node;
        var motion = LandingOnTurn(node)
            .With(new ScaleStep { Duration = BurstSeconds, RemapZero = 0, RemapOne = 1, Course = OutSoftly })
            .With(new PositionStep { Label = RewardFlight.Burst, Relative = true, Duration = BurstSeconds, Course = OutSoftly })
            .With(Along(RewardFlight.AlongX, Curve.Smooth, BurstSeconds, FlySeconds))
            .With(Along(RewardFlight.AlongY, Drawn, BurstSeconds, FlySeconds))
            .With(new ScaleStep { Delay = BurstSeconds, Duration = FlySeconds, RemapZero = 1, RemapOne = LandedScale, Course = Drawn });
        return node.Add(new FlyCollectRewardParticle { Player = motion, IsCoin = isCoin });
    });

    /// <summary>A single reward: it swings out to one side on its way and draws a tail of light.</summary>
    /// <param name="art">Name of the drawing.</param>
    /// <param name="size">Canvas units.</param>
    /// <param name="isCoin">Rings when it arrives.</param>
    /// <param name="swing">How far it swings out, to the right where positive.</param>
    /// <param name="light">Of the tail.</param>
    public static Template<GameplayFlyingReward> Reward(
        string art = "coin", float size = 94, bool isCoin = true, float swing = -150, SKColor? light = null) => new(() =>
    {
        var node = new Node(art);
        node.Rect.Centre(0, 0, size, size);
        var body = new Node("Body", node);
        body.Rect.Centre(0, 0, size, size);
        AddTail(body, size * TailWidth, light ?? Theme.Style.Colour.HoneyLight);
        var picture = Picture(art, size, body);
        var motion = LandingOnTurn(node)
            .With(new ScaleStep { Target = body, Duration = AppearSeconds, RemapZero = 0.3f, RemapOne = 1, Course = OutSoftly })
            .With(Along(RewardFlight.AlongX, Curve.Smooth, 0, SwingingSeconds))
            .With(Along(RewardFlight.AlongY, Drawn, 0, SwingingSeconds))
            .With(new PositionStep
            {
                Label = RewardFlight.Swing,
                Target = body,
                Space = MoveSpace.Anchored,
                Duration = SwingingSeconds,
                X = new AxisCourse { Course = ThereAndBack, RemapOne = swing },
            });
        return node.Add(new GameplayFlyingReward { Player = motion, Image = picture, IsCoin = isCoin });
    });

    /// <summary>A flight to a place on the stage. When the window changes its size it ends at once: its target has gone elsewhere.</summary>
    public static FeedbackPlayer LandingOnTurn(Node node)
    {
        var motion = node.Add<FeedbackPlayer>();
        node.Add(new ShapeFollower
        {
            Follow = _ =>
            {
                if (motion.IsPlaying)
                    motion.SkipToEnd();
            },
        });
        return motion;
    }

    private static Image Picture(string art, float size, Node? parent = null)
    {
        var node = new Node(art, parent);
        node.Rect.Centre(0, 0, size, size);
        return node.Add<Image>(image => (image.Sprite, image.PreserveAspect, image.RaycastTarget) = (Theme.Art(art), true, false));
    }

    private static void AddTail(Node body, float width, SKColor light)
    {
        var tail = Surfaces.On(new Node("Tail", body), new TailPart(light)).Node;
        tail.Rect.Centre(0, 0, width, TailLength);
        tail.Rect.Pivot = new(0.5f, 1);
        tail.Add(new FlightTail { Flyer = body, Length = TailLength });
    }

    private static PositionStep Along(string label, Curve course, float delay, float seconds)
    {
        var axis = new AxisCourse { Course = course };
        return new PositionStep
        {
            Label = label,
            Delay = delay,
            Duration = seconds,
            X = label == RewardFlight.AlongX ? axis : null,
            Y = label == RewardFlight.AlongY ? axis : null,
        };
    }
}

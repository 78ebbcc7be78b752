using System.Numerics;
using Engine.Scene;

namespace Engine.Motion.Feedbacks;

/// <summary>The course of one axis: where the curve's 0 and its 1 lie.</summary>
public sealed class AxisCourse
{
    public Curve Course { get; set; } = Curve.Smooth;

    public float RemapZero { get; set; }

    public float RemapOne { get; set; }

    internal float At(float share) => float.Lerp(RemapZero, RemapOne, Course.At(share));
}

/// <summary>
/// Moves its target: to a destination along one curve, or each axis along its own, in which case an axis without a
/// course stays with whoever else moves it.
/// </summary>
public class PositionStep : FeedbackStep
{
    private Vector3 _initial;
    private Vector3 _start;
    private Vector3 _end;

    public MoveSpace Space { get; set; }

    /// <summary>Counted from where the target is when the step begins; else places in the space itself.</summary>
    public bool Relative { get; set; }

    /// <summary>Where it starts; from where it is when not set.</summary>
    public Vector3? Origin { get; set; }

    public Vector3 Destination { get; set; }

    /// <summary>Its place takes the destination's place.</summary>
    public Node? DestinationNode { get; set; }

    public Curve Course { get; set; } = Curve.Smooth;

    public AxisCourse? X { get; set; }

    public AxisCourse? Y { get; set; }

    protected internal override void Initialize(FeedbackPlayer player)
    {
        base.Initialize(player);
        _initial = PlaceOf(TargetNode);
    }

    protected internal override void Begin(Vector3 position, float intensity)
    {
        if (IsRepeat)
            return;

        var now = PlaceOf(TargetNode);
        _start = Origin is not { } origin ? now : Relative ? now + origin : origin;
        _end = FindDestination(now);
    }

    protected internal override void Apply(float share)
    {
        if (X == null && Y == null)
        {
            Place(Vector3.Lerp(_start, _end, Course.At(share)));
            return;
        }

        var place = PlaceOf(TargetNode);
        var from = Relative ? _start : Vector3.Zero;
        Place(new Vector3(X == null ? place.X : from.X + X.At(share), Y == null ? place.Y : from.Y + Y.At(share), place.Z));
    }

    protected internal override void RestoreInitialValues() => Place(_initial);

    /// <summary>Where the move ends; asked once, when it begins.</summary>
    protected virtual Vector3 FindDestination(Vector3 now) =>
        DestinationNode != null ? PlaceOf(DestinationNode) : Relative ? now + Destination : Destination;

    private Vector3 PlaceOf(Node node) => Space.PlaceOf(node.Rect);

    private void Place(Vector3 place) => Space.Place(TargetNode.Rect, place);
}

using System.Numerics;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;

namespace Tolvane.UI.Feedbacks;

/// <summary>
/// Moves its target along a curve of its own for each axis, to a destination or between given ends. Remaps and curves
/// can be drawn at random at each play. An axis without settings stays with whoever else moves it.
/// </summary>
public sealed class CurvedPositionFeedback : FeedbackStep
{
    private static readonly Axis2D Still = new(null, 0, 0);

    private Vector3 _start;
    private bool _isStartKnown;
    private Axis2D _x = Still;
    private Axis2D _y = Still;

    public MoveSpace Space { get; set; }

    /// <summary>The movement turns with the target.</summary>
    public bool AlongOwnAxes { get; set; }

    public CurvedAxis? X { get; set; }

    public CurvedAxis? Y { get; set; }

    public bool RandomizeRemap { get; set; }

    /// <summary>Values are distances from the start; else places in the space.</summary>
    public bool RelativePosition { get; set; } = true;

    /// <summary>The start is where the target is at each play, not where it was at first.</summary>
    public bool DeterminePositionsOnPlay { get; set; }

    public Vector3 InitialPosition { get; set; }

    public Node? InitialPositionTransform { get; set; }

    /// <summary>When set, each axis runs from the start to this node's place.</summary>
    public Node? DestinationPositionTransform { get; set; }

    protected override void Initialize(FeedbackPlayer player)
    {
        base.Initialize(player);
        if (!DeterminePositionsOnPlay) DeterminePositions();
    }

    protected override void Begin(Vector3 position, float intensity)
    {
        if (DeterminePositionsOnPlay && !IsRepeat) DeterminePositions();
        var destination = DestinationPositionTransform is { } node ? GetPosition(node) : (Vector3?)null;
        _x = Draw(X, _start.X, destination?.X, intensity);
        _y = Draw(Y, _start.Y, destination?.Y, intensity);
    }

    protected override void Apply(float share)
    {
        var from = RelativePosition && DestinationPositionTransform == null ? _start : Vector3.Zero;
        var now = GetPosition(TargetNode);
        var x = _x.Course == null ? now.X : from.X + _x.At(share);
        var y = _y.Course == null ? now.Y : from.Y + _y.At(share);
        SetPosition(AlongOwnAxes ? Turn(new Vector2(_x.At(share), _y.At(share))) : new Vector3(x, y, now.Z));
    }

    protected override void RestoreInitialValues()
    {
        if (_isStartKnown) SetPosition(_start);
    }

    private void DeterminePositions()
    {
        // A relative offset would be added again at every play.
        if (_isStartKnown && DeterminePositionsOnPlay && RelativePosition && InitialPosition != Vector3.Zero) return;

        _isStartKnown = true;
        _start = InitialPositionTransform is { } node ? GetPosition(node)
            : RelativePosition || AlongOwnAxes ? GetPosition(TargetNode) + InitialPosition
            : InitialPosition;
    }

    private Axis2D Draw(CurvedAxis? axis, float start, float? destination, float intensity)
    {
        if (axis == null) return Still;

        var remap = RandomizeRemap && IsHeads() ? axis.RemapCurveAlt : axis.RemapCurve;
        var course = axis.AlternateCourse is { } other && IsHeads() ? other : axis.Course;
        return destination is { } end
            ? new Axis2D(course, start * intensity, end * intensity)
            : new Axis2D(course, remap.X * intensity, remap.Y * intensity);
    }

    private static bool IsHeads() => Random.Shared.Next(2) == 1;

    private Vector3 Turn(Vector2 way)
    {
        var turn = Matrix3x2.CreateRotation(float.DegreesToRadians(TargetNode.Rect.RotationZ));
        return _start + new Vector3(Vector2.Transform(way, turn), 0);
    }

    private Vector3 GetPosition(Node node) => Space switch
    {
        MoveSpace.World => node.Rect.Position,
        MoveSpace.Local => node.Rect.LocalPosition,
        _ => new Vector3(node.Rect.AnchoredPosition, 0),
    };

    private void SetPosition(Vector3 place)
    {
        var rect = TargetNode.Rect;
        switch (Space)
        {
            case MoveSpace.World: rect.Position = place; break;
            case MoveSpace.Local: rect.LocalPosition = place; break;
            default: rect.AnchoredPosition = new Vector2(place.X, place.Y); break;
        }
    }

    private readonly record struct Axis2D(Curve? Course, float Zero, float One)
    {
        public float At(float share) => Course == null ? 0 : float.Lerp(Zero, One, Course.At(share));
    }
}

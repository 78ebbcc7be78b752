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
    private static readonly Way Still = new(null, 0, 0);

    private Vector3 _start;
    private bool _isStartKnown;
    private Way _x = Still;
    private Way _y = Still;
    private Way _z = Still;

    public MoveSpace Space { get; set; }

    /// <summary>The movement turns with the target.</summary>
    public bool AlongOwnAxes { get; set; }

    public CurvedAxis? X { get; set; }

    public CurvedAxis? Y { get; set; }

    public CurvedAxis? Z { get; set; }

    /// <summary>A play during a move begins it anew; else the move goes on and the play is passed over.</summary>
    public bool AllowAdditivePlays { get; set; }

    public bool RandomizeRemap { get; set; }

    /// <summary>Values are distances from the start; else places in the space.</summary>
    public bool RelativePosition { get; set; } = true;

    /// <summary>The start is where the target is at each play, not where it was at first.</summary>
    public bool DeterminePositionsOnPlay { get; set; }

    public Vector3 InitialPosition { get; set; }

    public Node? InitialPositionTransform { get; set; }

    /// <summary>When set, each axis runs from the start to this node's place.</summary>
    public Node? DestinationPositionTransform { get; set; }

    protected override bool HoldsOffReplay => !AllowAdditivePlays;

    protected override void Initialize(FeedbackPlayer player)
    {
        base.Initialize(player);
        if (!DeterminePositionsOnPlay)
            DeterminePositions();
    }

    protected override void Begin(Vector3 position, float intensity)
    {
        if (DeterminePositionsOnPlay && !IsRepeat)
            DeterminePositions();
        var destination = DestinationPositionTransform is { } node ? GetPosition(node) : (Vector3?)null;
        _x = Draw(X, _start.X, destination?.X, intensity);
        _y = Draw(Y, _start.Y, destination?.Y, intensity);
        _z = Draw(Z, _start.Z, destination?.Z, intensity);
    }

    protected override void Apply(float share)
    {
        var from = RelativePosition && DestinationPositionTransform == null ? _start : Vector3.Zero;
        var now = GetPosition(TargetNode);
        var way = new Vector3(_x.At(share), _y.At(share), _z.At(share));
        SetPosition(AlongOwnAxes ? Turn(way) : new Vector3(
            _x.IsStill ? now.X : from.X + way.X,
            _y.IsStill ? now.Y : from.Y + way.Y,
            _z.IsStill ? now.Z : from.Z + way.Z));
    }

    protected override void RestoreInitialValues()
    {
        if (_isStartKnown)
            SetPosition(_start);
    }

    private void DeterminePositions()
    {
        // A relative offset would be added again at every play.
        if (_isStartKnown && DeterminePositionsOnPlay && RelativePosition && InitialPosition != Vector3.Zero)
            return;

        _isStartKnown = true;
        _start = InitialPositionTransform is { } node ? GetPosition(node)
            : RelativePosition || AlongOwnAxes ? GetPosition(TargetNode) + InitialPosition
            : InitialPosition;
    }

    private Way Draw(CurvedAxis? axis, float start, float? destination, float intensity)
    {
        if (axis == null)
            return Still;

        var remap = RandomizeRemap && IsHeads() ? axis.RemapCurveAlt : axis.RemapCurve;
        var course = axis.AlternateCourse is { } other && IsHeads() ? other : axis.Course;
        return destination is { } end
            ? new Way(course, start * intensity, end * intensity)
            : new Way(course, remap.X * intensity, remap.Y * intensity);
    }

    private static bool IsHeads() => Random.Shared.Next(2) == 1;

    private Vector3 Turn(Vector3 way) =>
        _start + Vector3.Transform(way, Matrix4x4.CreateRotationZ(float.DegreesToRadians(TargetNode.Rect.RotationZ)));

    private Vector3 GetPosition(Node node) => Space.PlaceOf(node.Rect);

    private void SetPosition(Vector3 place) => Space.Place(TargetNode.Rect, place);

    private readonly record struct Way(Curve? Course, float Zero, float One)
    {
        public bool IsStill => Course == null;

        public float At(float share) => Course == null ? 0 : float.Lerp(Zero, One, Course.At(share));
    }
}

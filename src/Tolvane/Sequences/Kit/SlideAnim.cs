/*
 * Slides a node between a point outside one edge of the reference rectangle and a point inside it.
 * FindWay works out both points, Prepare writes them into the position step, and the feedback
 * player does the moving. Hiding with a time above 0 switches the node off once the player
 * completes.
 */
using System.Numerics;
using Engine.Motion.Feedbacks;
using Engine.Scene;

namespace Tolvane.Sequences.Kit;

/// <summary>
/// Slides its node in from an edge of a reference rectangle, in whose lower left corner its anchor lies. Durations are
/// seconds, 0 is at once.
/// </summary>
public sealed class SlideAnim : BaseAnimComponent
{
    public required Rect2D RefScreenRt { get; init; }

    /// <summary>How far outside of the edge it starts.</summary>
    public float InitDistance { get; init; } = 50;

    /// <summary>How far inside it stops.</summary>
    public float SlideDistance { get; init; } = 250;

    public float SlideInTime { get; init; } = 0.7f;

    public SlideAnimDirection SlideInDirection { get; init; }

    /// <summary>
    /// Left at 0, HideAnim() removes the node without any slide.
    /// </summary>
    public float SlideOutTime { get; init; }

    private PositionStep Step => MmPlayer.Step<PositionStep>() ?? throw new InvalidOperationException($"{Node.Path} has nothing that slides.");

    public void ShowAnim() => ShowAnim(SlideInTime, SlideInDirection);

    public void ShowAnim(float time, SlideAnimDirection direction)
    {
        // Ends a running slide before the position is read and the step is rewritten.
        Appear();
        var (outside, inside) = FindWay(direction);
        Prepare(outside, inside, time);
        MmPlayer.Play();
    }

    public void HideAnim() => HideAnim(SlideOutTime);

    public void HideAnim(float time)
    {
        if (time <= 0)
        {
            Vanish();
            return;
        }

        Halt();
        // Starts from where the node is now, so a slide-in cut short turns back without a jump.
        Prepare(Node.Rect.AnchoredPosition, FindWay(SlideInDirection).Outside, time);
        PlayThenVanish();
    }

    /// <summary>
    /// The direction is that of the way in, and the other axis keeps its present value. With the
    /// default distances and a height of 1080, SlideUp goes from Y -50 to 250 and SlideDown from
    /// 1130 to 830.
    /// </summary>
    private (Vector2 Outside, Vector2 Inside) FindWay(SlideAnimDirection direction)
    {
        var (place, size) = (Node.Rect.AnchoredPosition, RefScreenRt.Size);
        return direction switch
        {
            SlideAnimDirection.SlideUp => (place with { Y = -InitDistance }, place with { Y = SlideDistance }),
            SlideAnimDirection.SlideDown => (place with { Y = size.Y + InitDistance }, place with { Y = size.Y - SlideDistance }),
            SlideAnimDirection.SlideLeft => (place with { X = size.X + InitDistance }, place with { X = size.X - SlideDistance }),
            SlideAnimDirection.SlideRight => (place with { X = -InitDistance }, place with { X = SlideDistance }),
            _ => default,
        };
    }

    private void Prepare(Vector2 from, Vector2 to, float time)
    {
        // The points are anchored positions, so the step must move in that space too.
        Step.Space = MoveSpace.Anchored;
        (Step.Origin, Step.Destination, Step.Duration) = (new Vector3(from, 0), new Vector3(to, 0), time);
    }
}

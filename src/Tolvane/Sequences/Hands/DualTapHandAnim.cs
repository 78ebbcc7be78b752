/*
 * Moves a hand back and forth between two places and plays the inherited tap at each, until its
 * routines are stopped.
 */
using System.Collections;
using System.Numerics;
using Engine.Drawing;
using Engine.Timing;
using Tolvane.Common;

namespace Tolvane.Sequences.Hands;

/// <summary>A hand that taps two places in turn.</summary>
public sealed class DualTapHandAnim : SingleTapHandAnim
{
    private Graphic? _handImage;

    /// <summary>Seconds out of sight between two taps.</summary>
    public float GapBetweenDualTap { get; init; } = 1;

    public override void Initialize(Graphic? handImage) => _handImage = handImage;

    /// <param name="startPosition">On the stage.</param>
    /// <param name="endPosition">On the stage.</param>
    public void PlayDualTapAnim(Vector3 startPosition, Vector3 endPosition)
    {
        StopRoutines();
        // The run before has already been stopped here, so without a picture nothing plays at all.
        if (_handImage == null)
            Dudodu.LogError("Initialize is not called");
        else
            StartRoutine(TapInTurn(_handImage, startPosition, endPosition));
    }

    private IEnumerator TapInTurn(Graphic hand, Vector3 start, Vector3 end)
    {
        Node.Rect.Position = start;
        yield return TapOnce();
        // The first tap at the start is done, so the loop begins with the end: start, end, start,
        // end and so on.
        for (var place = end; ; place = place == end ? start : end)
        {
            // The picture is off before the node moves, so the jump to the other place is not
            // seen.
            hand.Enabled = false;
            Node.Rect.Position = place;
            yield return Wait.Seconds(GapBetweenDualTap);
            hand.Enabled = true;
            yield return TapOnce();
        }
    }
}

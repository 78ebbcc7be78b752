/*
 * Adds a random offset to the destination that the base class finds, or leaves it as it is when
 * the random part is off.
 */
using System.Numerics;
using Engine.Motion.Feedbacks;

namespace Tolvane.UI.Feedbacks;

/// <summary>A move whose destination is drawn anew within a range at each play.</summary>
public sealed class RandomPositionFeedback : PositionStep
{
    public bool UseRandomPosition { get; set; } = true;

    public Vector3 MinRandomPosition { get; set; }

    public Vector3 MaxRandomPosition { get; set; }

    protected override Vector3 FindDestination(Vector3 now)
    {
        var destination = base.FindDestination(now);
        if (!UseRandomPosition)
            return destination;

        var share = new Vector3(Random.Shared.NextSingle(), Random.Shared.NextSingle(), Random.Shared.NextSingle());
        // Both bounds are offsets from the destination, and each axis has its own share. With
        // bounds of -10 and 30, a share of 0.25 adds -10 + 40 * 0.25 = 0.
        return destination + MinRandomPosition + (MaxRandomPosition - MinRandomPosition) * share;
    }
}

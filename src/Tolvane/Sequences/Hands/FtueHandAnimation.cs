/*
 * Passes each request for a pointing hand on to the component that can play it. The components are
 * optional, and a request for a missing one is logged and dropped. Initialize comes before the
 * first request, because the tap between two places does not play without its picture.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Sequences.Hands;

/// <summary>The pointing hand of the tutorial screen; it does what it has a component for.</summary>
public sealed class FtueHandAnimation : Component
{
    public Graphic? Image { get; init; }

    public SingleTapHandAnim? SingleTapHandAnim { get; init; }

    public DualTapHandAnim? DualTapHandAnim { get; init; }

    public DragHandAnim? DragHandAnim { get; init; }

    /// <summary>Gives all of them the picture.</summary>
    public void Initialize()
    {
        SingleTapHandAnim?.Initialize(Image);
        DualTapHandAnim?.Initialize(Image);
        // Unlike the tap between two places, dragging also runs without a picture; it then shows
        // and fades nothing.
        DragHandAnim?.Initialize(Image);
    }

    /// <inheritdoc cref="Hands.SingleTapHandAnim.PlaySingleTapAnim"/>
    public void PlaySingleTapAnim(Vector3 position, bool playOnce) =>
        Require(SingleTapHandAnim)?.PlaySingleTapAnim(position, playOnce);

    /// <inheritdoc cref="Hands.DualTapHandAnim.PlayDualTapAnim"/>
    public void PlayDualTapAnim(Vector3 startPosition, Vector3 endPosition) =>
        Require(DualTapHandAnim)?.PlayDualTapAnim(startPosition, endPosition);

    /// <inheritdoc cref="Hands.DragHandAnim.PlayDragAnim"/>
    public void PlayDragAnim(Vector3 startPosition, Vector3 endPosition, float delay) =>
        Require(DragHandAnim)?.PlayDragAnim(startPosition, endPosition, delay);

    /// <summary>
    /// Gives back null after logging, and the callers' "?." then skips the call, so a hand without,
    /// say, a DragHandAnim leaves an error in the log instead of throwing.
    /// </summary>
    private static T? Require<T>(T? animation)
        where T : Component
    {
        if (animation == null)
            Dudodu.LogError($"{typeof(T).Name} component is missing.");
        return animation;
    }
}

using System.Collections;
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;

namespace Tolvane.Sequences.Hands;

/// <summary>A hand that taps one place. When it is switched off, it stands where its last movement led.</summary>
public class SingleTapHandAnim : Component
{
    private Movement? _currentTween;

    /// <summary>Degrees about each axis, at the deepest point of a tap.</summary>
    public Vector3 MaxRotation { get; init; } = new(30, 0, 0);

    /// <summary>Seconds down.</summary>
    public float RotateForwardTime { get; init; } = 0.7f;

    /// <summary>Seconds back up.</summary>
    public float RotateBackTime { get; init; } = 0.25f;

    public virtual void Initialize(Graphic? handImage)
    {
    }

    /// <param name="position">On the stage.</param>
    /// <param name="playOnce">Otherwise it taps until it is stopped.</param>
    public void PlaySingleTapAnim(Vector3 position, bool playOnce)
    {
        StopRoutines();
        Node.Rect.Position = position;
        StartRoutine(playOnce ? TapOnce() : TapForever());
    }

    protected override void OnDisabled() => _currentTween?.Complete();

    protected IEnumerator TapOnce()
    {
        _currentTween = HandPose.Turn(Node.Rect, Vector3.Zero, MaxRotation, RotateForwardTime, Ease.InBounce);
        yield return Wait.Seconds(RotateForwardTime);
        _currentTween = HandPose.Turn(Node.Rect, MaxRotation, Vector3.Zero, RotateBackTime);
        yield return Wait.Seconds(RotateForwardTime + RotateBackTime);
    }

    private IEnumerator TapForever()
    {
        while (true)
            yield return TapOnce();
    }
}

using System.Collections;
using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;

namespace Tolvane.Sequences.Hands;

/// <summary>
/// A hand that takes hold of something, carries it to another place and lets go, again and again while somebody is
/// there to see it. When it is switched off, it stands where its last movement led.
/// </summary>
public sealed class DragHandAnim : Component
{
    private Movement? _currentTween;
    private Graphic? _handImage;

    /// <summary>Takes hold; runs once in each round.</summary>
    public event Action? Pressed;

    /// <summary>Degrees about each axis while it holds.</summary>
    public Vector3 MaxRotation { get; init; } = new(30, 0, 0);

    public float RotateForwardTime { get; init; } = 0.7f;

    public float RotateBackTime { get; init; } = 0.25f;

    public float DragDuration { get; init; } = 1;

    /// <summary>Seconds at the start before the next round.</summary>
    public float GapBetweenDrags { get; init; } = 1;

    /// <summary>Seconds of the gap in which the hand fades at the end, and again in which it appears at the start.</summary>
    public float FadeTime { get; init; }

    public Ease Glide { get; init; } = Ease.OutQuad;

    public void Initialize(Graphic? handImage) => _handImage = handImage;

    /// <param name="startPosition">On the stage.</param>
    /// <param name="endPosition">On the stage.</param>
    /// <param name="delay">Seconds until the hand shows itself.</param>
    public void PlayDragAnim(Vector3 startPosition, Vector3 endPosition, float delay)
    {
        StopRoutines();
        _currentTween?.Stop();
        StartRoutine(Drag(startPosition, endPosition, delay));
    }

    protected override void OnDisabled() => _currentTween?.Complete();

    private IEnumerator Drag(Vector3 start, Vector3 end, float delay)
    {
        Node.Rect.Position = start;
        HandPose.Show(Node.Rect, Vector3.Zero);
        Show(delay <= 0);
        if (delay > 0)
            yield return Wait.Seconds(delay);
        Show(true);
        var host = GameHost.Require();
        var shownAt = host.Clock.Unscaled;
        while (true)
        {
            _currentTween = HandPose.Turn(Node.Rect, Vector3.Zero, MaxRotation, RotateForwardTime, Ease.InBounce);
            yield return Wait.Seconds(RotateForwardTime);
            Pressed?.Invoke();
            _currentTween = Tween.Position(Node.Rect, end, DragDuration, Glide);
            yield return Wait.Seconds(DragDuration);
            _currentTween = HandPose.Turn(Node.Rect, MaxRotation, Vector3.Zero, RotateBackTime, Ease.InBounce);
            yield return Wait.Seconds(RotateBackTime);
            if (FadeTime > 0)
            {
                Fade(0);
                yield return Wait.Seconds(FadeTime);
                Fade(1);
            }

            Node.Rect.Position = start;
            yield return Wait.Seconds(GapBetweenDrags - FadeTime);
            yield return Wait.Until(() => !host.Input.IsLeftAlone(shownAt));
        }
    }

    private void Show(bool isShown)
    {
        if (_handImage == null)
            return;

        Tween.StopAll(_handImage);
        _handImage.Enabled = isShown;
        _handImage.Alpha = 1;
    }

    private void Fade(float to)
    {
        if (_handImage != null)
            Tween.Alpha(_handImage, to, FadeTime);
    }
}

using System.Collections;
using System.Numerics;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Look;

namespace Numora.Tutorial;

/// <summary>A hand that taps one place until it is stopped.</summary>
internal sealed class QuorrelHandAnim : Component
{
    private const float Down = 0.25f;
    private const float Up = 0.35f;
    private const float Rest = 0.6f;

    /// <summary>Moves; its place of rest is the node's.</summary>
    public required Node Picture { get; init; }

    public required FtueHand Circles { get; init; }

    /// <summary>How far it moves to press.</summary>
    public required Vector2 Press { get; init; }

    public bool PlaysAtOnce { get; init; }

    public void PlayAnim() => StartRoutine(Tap());

    public void StopAnim() => StopRoutines();

    protected override void OnEnabled()
    {
        if (PlaysAtOnce)
            PlayAnim();
    }

    private IEnumerator Tap()
    {
        var ease = Theme.Style.Motion.Ease.InOut;
        while (true)
        {
            Tween.Anchored(Picture.Rect, Press, Down, ease);
            yield return Wait.Seconds(Down);
            Circles.PlayParticleSystem();
            Tween.Anchored(Picture.Rect, Vector2.Zero, Up, ease);
            yield return Wait.Seconds(Up + Rest);
        }
    }
}

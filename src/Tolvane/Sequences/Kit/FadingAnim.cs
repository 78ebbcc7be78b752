/*
 * Fades a canvas group by setting up the alpha step of the feedback player and playing it. Showing
 * activates the node first; hiding switches it off when the player completes. Either call first
 * ends what the other began.
 */
using Engine.Drawing;
using Engine.Motion.Feedbacks;

namespace Tolvane.Sequences.Kit;

/// <summary>Fades its node in and out; durations are seconds, 0 is at once.</summary>
public sealed class FadingAnim : BaseAnimComponent
{
    public required CanvasGroup CanvasGroup { get; init; }

    public float FadeInDuration { get; init; } = 0.3f;

    public float FadeOutDuration { get; init; } = 0.3f;

    private GroupAlphaStep Step => MmPlayer.Step<GroupAlphaStep>() ?? throw new InvalidOperationException($"{Node.Path} has nothing that fades.");

    public void ShowAnim() => ShowAnim(FadeInDuration);

    public void ShowAnim(float duration)
    {
        Appear();
        // Needed when no fade follows: a fade-out cut short may have left the group half
        // transparent.
        CanvasGroup.Alpha = 1;
        if (duration <= 0)
            return;

        Prepare(0, 1, duration);
        MmPlayer.Play();
    }

    public void HideAnim() => HideAnim(FadeOutDuration);

    public void HideAnim(float duration)
    {
        if (duration <= 0)
        {
            Vanish();
            return;
        }

        // Also takes off a Vanish still waiting from an earlier hide, so that PlayThenVanish does
        // not add a second one.
        Halt();
        Prepare(1, 0, duration);
        PlayThenVanish();
    }

    private void Prepare(float from, float to, float duration) =>
        (Step.Group, Step.RemapZero, Step.RemapOne, Step.Duration) = (CanvasGroup, from, to, duration);
}

/*
 * Plays an element's way in or out through an optional feedback player and calls back at its end.
 * Hiding is final: IsLeaving is not set back, so ToggleVelkoAction.Reuse makes a new element
 * instead.
 */
using Engine.Motion.Feedbacks;
using Engine.Scene;

namespace Tolvane.Sequences.Velko.Steps;

/// <summary>Something that a sequence shows, with its way in and out.</summary>
public sealed class VelkoActionElement : Component
{
    public FeedbackPlayer? ShowAnimPlayer { get; init; }

    public FeedbackPlayer? HideAnimPlayer { get; init; }

    /// <summary>On its way out: it must not be shown again.</summary>
    public bool IsLeaving { get; private set; }

    public void ShowElement(Action? onAnimationEnd = null, bool skipAnimation = false) =>
        Play(ShowAnimPlayer, onAnimationEnd, skipAnimation);

    public void HideElement(Action? onAnimationEnd = null, bool skipAnimation = false)
    {
        IsLeaving = true;
        // The way in may still be running and would go on beside the way out.
        ShowAnimPlayer?.Stop();
        Play(HideAnimPlayer, onAnimationEnd, skipAnimation);
    }

    public void ForceStopAnimation()
    {
        ShowAnimPlayer?.Stop();
        HideAnimPlayer?.Stop();
    }

    private static void Play(FeedbackPlayer? player, Action? onEnd, bool skip)
    {
        // With nothing to play the callback runs before this returns, so a hide can destroy the
        // node at once.
        if (player is not { IsActiveAndEnabled: true } || skip)
        {
            onEnd?.Invoke();
            return;
        }

        // Otherwise callbacks left from a play that was cut short would run at the end of this
        // one.
        player.RemoveCompletionListeners();
        player.Completed += () =>
        {
            player.RemoveCompletionListeners();
            onEnd?.Invoke();
        };
        player.Initialize();
        player.Play();
    }
}

using Engine.Hosting;
using Engine.Motion.Feedbacks;
using Engine.Timing;

namespace Tolvane.Common.Extensions;

public static class AnimationUtils
{
    /// <summary>Plays an animation and waits for its end, but not for ever: one that takes too long is stopped.</summary>
    /// <param name="animator">Who is not active does not play, and is not waited for.</param>
    /// <param name="stepTimeout">Seconds, whatever the time scale; the animation has three times as long.</param>
    public static async Task AnimationWithTimeOut(this FeedbackPlayer animator, float stepTimeout)
    {
        animator.Play();
        for (var elapsed = 0f; animator.IsPlaying && elapsed <= 3 * stepTimeout; elapsed += GameHost.Require().Clock.UnscaledFrameDelta)
            await Delay.Frame();
        animator.Stop();
    }
}

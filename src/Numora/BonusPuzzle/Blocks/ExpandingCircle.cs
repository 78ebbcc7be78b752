/*
 * Grows and fades a pair of circles once per Play; Reset hides them and stops the fading.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;

namespace Numora.BonusPuzzle.Blocks;

/// <summary>Circles that grow out of a block when the answer was right.</summary>
internal sealed class ExpandingCircle : Component
{
    private const float Smallest = 0.55f;
    private const float GrowSeconds = 0.4f;
    private const float Opacity = 0.8f;
    private const float LightUpSeconds = 0.06f;
    private const float FadeSeconds = 0.16f;

    public required CanvasGroup CanvasGroup { get; init; }

    public void Reset()
    {
        Tween.StopAll(CanvasGroup);
        CanvasGroup.Alpha = 0;
    }

    public void Play()
    {
        // Stops the alpha tweens of an earlier Play, which would otherwise work against the new
        // ones.
        Reset();
        Node.Rect.Scale = Smallest;
        Tween.Scale(Node.Rect, 1, GrowSeconds, Ease.OutCubic);
        Tween.Alpha(CanvasGroup, Opacity, LightUpSeconds, Ease.OutQuad);
        // The delay is 0.4 - 0.16 = 0.24 seconds, so the fade starts long after the light-up and
        // ends together with the growth.
        Tween.Alpha(CanvasGroup, 0, FadeSeconds, Ease.InQuad, GrowSeconds - FadeSeconds);
    }
}

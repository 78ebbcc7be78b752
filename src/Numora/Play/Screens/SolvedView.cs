using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;

namespace Numora.Play.Screens;

/// <summary>Clears the stage for the solved board: what is no longer needed fades.</summary>
internal sealed class SolvedView : Component
{
    private const float FadeSeconds = 0.2f;

    public required IReadOnlyList<CanvasGroup> Leaving { get; init; }

    public void Show()
    {
        foreach (var group in Leaving)
        {
            group.Enabled = true;
            Tween.Alpha(group, 0, FadeSeconds);
        }
    }
}
